/*
 * Draws one large eye in three states: whole, attacking and destroyed. The three structures share
 * a name and differ in their motions. Whole paints the layers from back to front, and the same
 * methods are listed in Layers so that they can also be used one by one. In the whole eye, Open
 * chooses the colour through LightOf and Act closes the lids; in the attack, Act is the strength
 * of the glare instead. Iris and Glare both draw the pupil with Pupil, and Burst reuses Foot under
 * its own wreckage.
 */
using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Structures.SetPieces;

/// <summary>
/// The eye that called the swarm, as big as a house. It is red or, once its switch is ours, blue. Both look around, and have
/// drops for dry days. Its picture has several layers, with the iris on top: the eye's attack removes that and shows its own.
/// </summary>
internal static class GreatEye
{
    private const string Name = "peripherals_special_eye";
    /// <summary>
    /// Y grows downwards, so this is 136 above the origin. The ball reaches down to -136 + 72 = -64
    /// and hides the top of the neck, which ends at -86. Neck and Burst use plain numbers and don't
    /// follow when this changes.
    /// </summary>
    private const float High = -136; // the center of the ball
    private const uint Ours = 0x5fc0ff;

    private static readonly Tone hollow = new(0x14283a, 0x1f3d56, 0x0e1c2a), ball = new(0xe9edf4, 0xffffff, 0xa8b6cc), lidTone = new(0x2f8f98, 0x8fe4dc, 0x1b5964);

    /// <summary>
    /// Blue is simply an Open of 0. Both switches hold Time at .5, where the eye looks straight
    /// ahead and no drop falls, and let Act rise to 1 and back. The lids are therefore shut at the
    /// halfway point, just where Open crosses .5 and LightOf changes the colour unseen.
    /// </summary>
    public static IReadOnlyList<Structure> All { get; } =
    [
        Sized(Whole) with
        {
            Layers = [Foot, Neck, Fins, Eyeball, Veins, Drops, Socket, Iris],
            Motions =
            [
                new("red_idle", 10, 6, ClipWrap.Loop, static time => new Moment { Time = time, Open = 1 }),
                new("blue_idle", 10, 6, ClipWrap.Loop, static time => new Moment { Time = time }),
                new("switch", 9, 3, ClipWrap.Once, static time => new Moment { Time = .5f, Open = time, Act = Sin(time * PI) }),
                new("switch_2", 9, 3, ClipWrap.Once, static time => new Moment { Time = .5f, Open = 1 - time, Act = Sin(time * PI) })
            ]
        },
        Sized(Glare) with { Motions = [new("attack", 8, 12, ClipWrap.Once, static time => new Moment { Time = time, Open = 1, Act = time })] },
        Sized(Burst) with { Motions = [new("dead", 4, 8, ClipWrap.Loop, static time => new Moment { Time = time })] }
    ];

    private static Structure Sized(Action<Pencil, Moment> body) => new(Name, body) { Size = 2, Reach = 270 };

    private static void Whole(Pencil pencil, Moment moment)
    {
        // This is the same list, in the same order, as Layers above. Change both together, or the
        // single picture and the layered one will no longer match.
        foreach (var layer in (Action<Pencil, Moment>[])[Foot, Neck, Fins, Eyeball, Veins, Drops, Socket, Iris])
            layer(pencil, moment);
    }

    private static uint LightOf(Moment moment) => moment.Open >= .5f ? Lens : Ours;

    /// <summary>
    /// Foot and Neck don't read the moment; they take it to fit the type of the layer list.
    /// </summary>
    private static void Foot(Pencil pencil, Moment moment)
    {
        pencil.At(6, 8, 0, () => pencil.Shadow(0, 112, 44));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            pencil.Cable(new SKPoint(side * 60, 10), new SKPoint(side * 96, 34), new SKPoint(side * 118, 20), 9, Iron);
            pencil.Box(side * 116, 18, 20, 16, 4, Steel);
        }
        pencil.Drum(0, 10, 86, 16, lidTone);
        pencil.Drum(0, -8, 62, 12, Steel);
        for (var lamp = 0; lamp < 5; lamp++)
        {
            // The lamps run from .5 to PI - .5, which keeps them on the front half of the rim and
            // clear of its ends.
            var angle = .5f + lamp * (PI - 1) / 4;
            pencil.Ball(Cos(angle) * 80, 6 + Sin(angle) * 34, 4, 4, pencil.Lit(0x7cf0e0));
        }
        pencil.Part(Shapes.Rounded(3, -13, 36, -13, 14, 13, 14, 13, 36), hollow, () => // someone has to clean it
        {
            pencil.Mark(Steel.Light, 2, 0, 14, 0, 38);
            pencil.Mark(Amber, 3, 4, 26, 4, 28);
        });
    }

    private static void Neck(Pencil pencil, Moment moment)
    {
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            pencil.Limb(new SKPoint(side * 50, -16), new SKPoint(side * 34, -86), 7, Steel);
            pencil.Limb(new SKPoint(side * 50, -16), new SKPoint(side * 43, -48), 12, Iron);
        }
        // Rings go from the bottom up, each 15 higher and 2 narrower, so that every ring overlaps
        // the one below.
        for (var ring = 0; ring < 4; ring++)
            pencil.Drum(0, -20 - ring * 15, 27 - ring * 2, 9, ring % 2 == 0 ? Iron : Steel);
        for (var rung = 0; rung < 7; rung++)
            pencil.Mark(Gold.Base, 3, -9, -18 - rung * 8, 9, -18 - rung * 8);
        pencil.Mark(Gold.Dark, 3, -9, -14, -9, -72);
        pencil.Mark(Gold.Dark, 3, 9, -14, 9, -72);
    }

    private static void Fins(Pencil pencil, Moment moment)
    {
        // The halo needs an Act of exactly 0, so it goes out while the lids move.
        if (moment.Act == 0)
            pencil.Halo(0, High, 118, LightOf(moment), .38f);
        foreach (var turn in (ReadOnlySpan<float>)[-62, 62])
            pencil.At(0, High, turn, () => pencil.Part(Shapes.Hard(-22, -62, -4, -104, 10, -100, 24, -62), lidTone, () =>
                pencil.Mark(lidTone.Dark, 3, 2, -62, 4, -98)));
        pencil.Limb(new SKPoint(-20, High - 60), new SKPoint(-30, High - 92), 4, Steel);
        pencil.Ball(-30, High - 95, 5, 5, pencil.Lit(Lens));
    }

    /// <summary>
    /// The ovals for the seams are 74 high or 78 wide where the ball has 72 and 75, so their ends
    /// fall beyond its edge and the seams seem to run on round the back.
    /// </summary>
    private static void Eyeball(Pencil pencil, Moment moment) => pencil.Part(Shapes.Oval(0, High, 75, 72), ball, () =>
    {
        using var seam = Colour.Line(ball.Dark, 2);
        foreach (var wide in (ReadOnlySpan<float>)[34, 58])
            pencil.Canvas.DrawOval(0, High, wide, 74, seam);
        pencil.Canvas.DrawOval(0, High - 8, 78, 24, seam);
        for (var bolt = 0; bolt < 14; bolt++)
        {
            var angle = bolt * Tau / 14;
            // A mark only .5 long but 3.4 wide comes out as a dot. Socket makes its bolts in the
            // same way.
            pencil.Mark(0x6c7c98, 3.4f, Cos(angle) * 66, High + Sin(angle) * 63, Cos(angle) * 66, High + .5f + Sin(angle) * 63);
        }
        pencil.Mark(Colour.White, 7, -44, High - 44, -30, High - 55);
    });

    /// <summary>It hasn't slept since it was built.</summary>
    private static void Veins(Pencil pencil, Moment moment)
    {
        var colour = Colour.Mix(LightOf(moment), 0xe9edf4, .35f);
        // Each row holds offsets from the center of the ball: a start at the rim, a fork and a
        // tip. The fork is repeated below so that a second twig can leave from it; the first row
        // forks at (-60, 2), with twigs to (-52, 10) and (-52, 17).
        foreach (var (x, y, toX, toY, tipX, tipY) in (ReadOnlySpan<(float, float, float, float, float, float)>)
            [(-73, 8, -60, 2, -52, 10), (-66, 30, -56, 26, -48, 34), (72, 14, 62, 8, 55, 14), (64, -34, 58, -24, 50, -26),
                (-20, 69, -18, 58, -24, 52), (28, 66, 28, 56, 36, 50)])
            pencil.Mark(colour, 2.6f, x, High + y, toX, High + toY, toX, High + toY, tipX, High + tipY, toX, High + toY, (toX + tipX) / 2 + 4, High + tipY + 7);
    }

    /// <summary>One every two seconds, as the label says.</summary>
    private static void Drops(Pencil pencil, Moment moment)
    {
        pencil.Cable(new SKPoint(62, High - 44), new SKPoint(74, High - 112), new SKPoint(36, High - 112), 5, Steel);
        pencil.Part(Shapes.Rounded(5, 23, High - 124, 47, High - 124, 47, High - 98, 40, High - 90, 30, High - 90, 23, High - 98), Ice, () =>
        {
            pencil.Mark(0x3f9fd0, 12, 28, High - 100, 43, High - 100);
            pencil.Mark(Colour.White, 3, 28, High - 119, 28, High - 104);
            pencil.Mark(Crimson.Base, 3, 35, High - 118, 41, High - 118, 38, High - 121, 38, High - 115);
        });
        pencil.Box(35, High - 87, 9, 6, 2, Crimson);
        // Squaring fall makes the drop speed up: at times 0, .1, .2 and .3 it hangs 0, 1.3, 5 and
        // 11.3 below its start. For the rest of the loop there is none, nor while Act is at work.
        var fall = moment.Time * 3 % 1;
        if (moment.Act == 0 && moment.Time < .34f)
            pencil.Ball(35, High - 82 + 14 * fall * fall, 3, 4, Ice);
    }

    private static void Socket(Pencil pencil, Moment moment)
    {
        pencil.Part(Shapes.Oval(5, High + 4, 52, 49), Steel, () =>
        {
            for (var bolt = 0; bolt < 10; bolt++)
            {
                var angle = bolt * Tau / 10 + .3f;
                pencil.Mark(Steel.Dark, 4, 5 + Cos(angle) * 47.5f, High + 4 + Sin(angle) * 44.5f, 5.4f + Cos(angle) * 47.5f, High + 4 + Sin(angle) * 44.5f);
            }
        });
        pencil.Ball(5, High + 4, 43, 40, hollow);
    }

    private static void Iris(Pencil pencil, Moment moment)
    {
        // It looks for visitors: left, ahead, right, ahead.
        float way = Sin(moment.Time * Tau), aside = Sign(way) * Joints(Abs(way)) * 9, shut = moment.Act;
        // The pupil's ring reaches 27 + 3 = 30 from its own center, so with 9 to the side it ends
        // at 39, still inside this disc's 42. A wider glance would push it over the edge.
        pencil.Part(Shapes.Oval(5, High + 4, 42, 39), hollow, () =>
        {
            Pupil(pencil, 5 + aside, High + 4, 1, LightOf(moment));
            using SKPaint lid = Colour.Fill(lidTone.Base), rim = Colour.Line(lidTone.Light, 4), crease = Colour.Line(lidTone.Dark, 3);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                // Side -1 is the upper lid. Open, the edges lie 28 above and 42 below the center,
                // so the upper lid hangs into view and the lower one hardly shows. Shut, both are
                // 2 away, and their corners, 8 further in, overlap.
                var edge = High + 4 + side * (side < 0 ? 26 : 40) * (1 - shut) + side * 2;
                // The covers run from -50 to 60, well beyond the disc's -37 to 47, which keeps
                // their sides and outer rims off the eye.
                using var cover = Shapes.Soft(-50, edge + side * 90, -50, edge - side * 8, 5, edge + side * (side < 0 ? -12 : 12) * (1 - shut), 60,
                    edge - side * 8, 60, edge + side * 90);
                pencil.Canvas.DrawPath(cover, lid);
                pencil.Canvas.DrawPath(cover, rim);
            }
            if (shut < .5f) pencil.Canvas.DrawArc(new SKRect(-36, High - 36, 46, High + 20), 200, 140, false, crease);
        });

        // Up to .2 the result is 0 and from .7 on it is 1, so the eye rests in the middle and at
        // the sides and moves quickly in between. At time .1 the sine is .59, which gives .78 and
        // an aside of 7; at .2 it is already the full 9.
        static float Joints(float at) => Math.Clamp(at * 2 - .4f, 0, 1); // it rests on what it has found
    }

    /// <summary>
    /// Everything but the thin rays' width scales with size, which lets Glare enlarge the pupil.
    /// The order matters: rays first, then the ring and core over their ends, then the dark heart,
    /// and the glints on top.
    /// </summary>
    private static void Pupil(Pencil pencil, float x, float y, float size, uint colour)
    {
        var light = pencil.Lit(colour);
        using SKPaint iris = Colour.Fill(Colour.Mix(light.Dark, Colour.Ink, .25f)), ring = Colour.Line(light.Base, 6 * size),
            ray = Colour.Line(light.Base, 2, .6f),
            core = Colour.Fill(light.Base), heart = Colour.Fill(Colour.Ink), glint = Colour.Fill(Colour.White);
        pencil.Glow(x, y, 46 * size, colour, .6f);
        pencil.Canvas.DrawCircle(x, y, 29 * size, iris);
        for (var blade = 0; blade < 12; blade++)
        {
            var angle = blade * Tau / 12;
            pencil.Canvas.DrawLine(x + Cos(angle) * 15 * size, y + Sin(angle) * 15 * size, x + Cos(angle + .3f) * 26 * size,
                y + Sin(angle + .3f) * 26 * size, ray);
        }
        pencil.Canvas.DrawCircle(x, y, 27 * size, ring);
        pencil.Canvas.DrawCircle(x, y, 16 * size, core);
        pencil.Canvas.DrawCircle(x, y, 9 * size, heart);
        pencil.Canvas.DrawCircle(x - 9 * size, y - 11 * size, 5 * size, glint);
        pencil.Canvas.DrawCircle(x + 8 * size, y + 8 * size, 2.4f * size, glint);
    }

    /// <summary>Shown over the rest during an attack: the iris opens wider and wider, until there is nothing but light.</summary>
    private static void Glare(Pencil pencil, Moment moment)
    {
        float power = moment.Act, shake = Sin(moment.Time * 70) * 2.5f * power;
        pencil.Halo(5, High + 4, 80 + 26 * power, Lens, .3f + .6f * power);
        // Disc and pupil shake together while the halo stays put. At full power the pupil's 30
        // grows to 30 * 1.45 = 43.5, just within the disc's half height of 39 + 5 = 44.
        pencil.Part(Shapes.Oval(5 + shake, High + 4, 42 + 5 * power, 39 + 5 * power), hollow, () =>
        {
            Pupil(pencil, 5 + shake, High + 4, 1 + .45f * power, Lens);
            pencil.Glow(5, High + 4, 20 + 50 * power, 0xffd0c0, power);
        });
        if (pencil.Inking) return;
        // The number of bolts grows with power: none at 0, three at .5, six at 1. The cast to int
        // turns them in jumps, so they flicker from drawing to drawing instead of sliding round.
        for (var bolt = 0; bolt < 6 * power; bolt++)
        {
            var angle = bolt * 1.9f + (int)(moment.Time * 12) * .8f;
            float near = 46, middle = 60, far = 74 + 14 * power;
            pencil.Vein(Lens, 3.4f, 5 + Cos(angle) * near, High + 4 + Sin(angle) * near, 5 + Cos(angle + .16f) * middle, High + 4 + Sin(angle + .16f) * middle,
                5 + Cos(angle - .05f) * far, High + 4 + Sin(angle - .05f) * far);
        }
        // This is the pencil's own Burst, not the method below. It starts at a size of about 7 and
        // ends at 44.
        if (power > .5f)
            pencil.Burst(5, High + 4, 74 * (power - .4f), Lens);
    }

    /// <summary>The remains when the white light goes out: half a bowl on its stalk, and the lid, closed at last.</summary>
    private static void Burst(Pencil pencil, Moment moment)
    {
        // This has to come before Foot, which asks the pencil for lit lamps and knows nothing of
        // the wreck.
        pencil.Power = 0;
        Foot(pencil, moment);
        // The square shifts the rings by 0, 3 and 12, so the stalk bends over more the higher it
        // gets.
        for (var ring = 0; ring < 3; ring++)
            pencil.Drum(ring * ring * 3, -20 - ring * 14, 27 - ring * 2, 9, ring % 2 == 0 ? Iron : Steel);
        pencil.At(22, -66, 14, () =>
        {
            pencil.Part(Shapes.Hard(-66, -34, -50, -22, -38, -38, -20, -20, -4, -34, 14, -18, 30, -36, 44, -20, 62, -32, 58, -4, 40, 22, 12, 34, -18,
                32, -46, 18, -62, -8), ball, () =>
            {
                pencil.Mark(ball.Dark, 2, -30, -28, -20, 34, 8, -26, 10, 34, 40, -24, 30, 30);
                pencil.Mark(0x3a3442, 9, -62, -30, -50, -18, -38, -34, -20, -16, -4, -30, 14, -14, 30, -32, 44, -16, 62, -28);
            });
            foreach (var (x, bow, tip) in (ReadOnlySpan<(float, float, float)>)[(-34, -50, -58), (-6, 10, -56), (26, 44, -50)])
                pencil.Cable(new SKPoint(x, -22), new SKPoint(x + 8, tip), new SKPoint(bow, tip + 12), 5, x < 0 ? Crimson : Iron);
        });
        pencil.At(-84, 12, -9, () => // its front, asleep
        {
            pencil.Ball(0, 0, 48, 38, Steel);
            pencil.Part(Shapes.Oval(0, -1, 40, 31), lidTone, () =>
            {
                using var crease = Colour.Line(lidTone.Dark, 4);
                pencil.Canvas.DrawArc(new SKRect(-32, -30, 32, 18), 20, 140, false, crease);
                for (var lash = -2; lash < 3; lash++) pencil.Mark(lidTone.Dark, 3, lash * 11, 17 - Abs(lash) * 3, lash * 14, 25 - Abs(lash) * 4);
            });
            pencil.At(20, -16, 32, () => pencil.Part(Shapes.Box(0, 0, 34, 12, 5), Skin, () =>
                pencil.Mark(Skin.Dark, 2, -4, -2, -4, -1, 4, -2, 4, -1, -4, 3, -4, 4, 4, 3, 4, 4)));
        });
        if (pencil.Inking) return;
        for (var puff = 0; puff < 4; puff++)
        {
            // The puffs are a quarter of a loop apart. Each is fully transparent when its age
            // wraps from 1 to 0, so the jump back down to the bowl can't be seen.
            var age = (moment.Time + puff / 4f) % 1;
            using var smoke = Colour.Fill(0x4a4858, .5f * (1 - age));
            pencil.Canvas.DrawCircle(26 + Sin(puff * 2 + age * 3) * 12, -92 - age * 62, 9 + age * 15, smoke);
        }
    }
}
