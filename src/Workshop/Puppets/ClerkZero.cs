using System.Numerics;
using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Puppets;

/// <summary>
/// The office that runs Tessera, and flies: a desk with one eye under an eyeshade, a stamp, a pen, a drawer full of minions and
/// four thinkers under glass. Act by act it loses its shell, then its files, until only the eye is left.
/// </summary>
internal static class ClerkZero
{
    private const float Height = 108;

    private static readonly Tone Shade = new(0x2fc08a, 0xb8ffe0, 0x17785c), Paper = new(0xf4f6fa, 0xffffff, 0xb9c4d4),
        Glass = new(0x6fd8ee, 0xe8fdff, 0x2f8fb4), Thinker = new(0xf0d9c8, 0xffffff, 0xcaa6a8), Hair = new(0xf0f0f4, 0xffffff, 0xc4c4d0);

    public static readonly Puppet Puppet = new Puppet("clerk_zero",
        [
            new("shadow", 180, 60, pencil => pencil.Shadow(0, 86, 26, .26f)),
            new("files", 186, 104, Files), new("shell", 214, 128, Casing), new("skirt", 138, 46, Skirt),
            new("eye", 82, 80, Eye), new("lens", 84, 84, Pupil), new("lens_out", 52, 52, PupilOut), new("lid", 90, 96, Lid),
                new("eyeshade", 152, 42, Eyeshade), new("emitter", 130, 146, Emitter),
            .. Enumerable.Range(0, 4).Select(static who => new PuppetPart("jar_" + who, 46, 124, pencil => Jar(pencil, who))),
                new("jar_open", 46, 58, OpenJar),
            .. Enumerable.Range(0, 4).Select(static who => new PuppetPart("free_" + who, 90, 100, pencil => Free(pencil, who))),
            new("pod", 62, 82, Pod), new("flame", 72, 90, Flame), new("arm", 24, 90, Arm), new("stamp", 58, 86, Stamp), new("pen", 24, 104, Pen),
            new("drawer", 80, 42, Drawer), new("slip", 28, 140, Slip), new("number", 50, 32, Number), new("leg", 66, 96, Leg),
                new("sheet", 24, 32, Sheet)
        ],
        [
            new("Idle", 40, 1 / 15f, t => Pose(new() { Time = t, Lid = .42f })),
            new("Spawn", 24, 1 / 20f, t => Pose(new() { Time = t, Lid = .12f, Drawer = Sin(PI * t),
                Stamp = .4f * Sin(PI * t) })) { Events = new Dictionary<int, string> { [12] = "spawn" } },
            new("IdleBare", 40, 1 / 15f, t => Pose(new() { Time = t, Act = 1, Lid = .2f, Stamp = .8f })),
            new("Beaming", 20, 1 / 20f, t => Pose(new() { Time = t, Act = 2, Stamp = 1 })),
            new("Charging", 30, 1 / 15f, t => Pose(new() { Time = t, Act = 2, Landed = 1 })),
            new("Death", 40, 1 / 20f, t => Pose(new() { Time = .25f, Act = 2, Landed = Cut.Ease(t * 1.6f), Fall = Cut.Phase(t, .3f, .8f) }))
        ]).Sized(1.1f);

    private readonly record struct Mood()
    {
        public float Time { get; init; }
        /// <summary>0 in full dress, 1 without its shell, 2 nothing but files and eye.</summary>
        public int Act { get; init; }
        /// <summary>How far the eyelid hangs: it is bored.</summary>
        public float Lid { get; init; }
        public float Drawer { get; init; }
        public float Stamp { get; init; }
        public float Landed { get; init; }
        public float Fall { get; init; }
    }

    private static IEnumerable<Placement> Pose(Mood mood)
    {
        var (act, fall, wave) = (mood.Act, mood.Fall, mood.Time * Tau);
        yield return Cut.Put("shadow", 0, 0);
        var y = -Height + 4 * Sin(wave) * (1 - mood.Landed) + 46 * mood.Landed + 10 * fall;
        var body = Cut.At(0, y, 2 * Sin(wave + 1) * (1 - mood.Landed) + 13 * fall);

        if (mood.Landed > 0)
            foreach (var side in Cut.Sides)
                yield return body.On(Cut.Put("leg", side * 52, 26, side * 16 * fall, side, high: mood.Landed * (1 - .7f * fall)));
        foreach (var side in Cut.Sides)
        {
            if (mood.Landed < .5f)
                yield return body.On(Cut.Put("flame", side * 104, 34, high: .85f + .2f * Sin(wave * 5 + side)));
            yield return body.On(Cut.Put("pod", side * 104, 4, side * 26 * fall, side));
        }
        for (var i = 0; i < 4; i++)
            yield return body.On(Cut.Put(fall > .6f ? "jar_open" : "jar_" + i, -72 + i * 48, i is 1 or 2 ? -58 : -49, -12 + i * 8));
        yield return body.On(Cut.Put("files", 0, 0));
        for (var i = 0; i < 4 && fall > .9f; i++)
            yield return Cut.Put("free_" + i, -75 + i * 50, y - 108 - 12 * Abs(Sin(wave * 2 + i)) - i * 7 % 12, 9 * Sin(wave * 2 + i * 2));
        if (act == 0)
        {
            yield return body.On(Cut.Put("skirt", 0, 46));
            yield return body.On(Cut.Put("shell", 0, 0));
            if (mood.Drawer > .05f)
                yield return body.On(Cut.Put("drawer", 0, 48 + 10 * mood.Drawer, size: .85f + .2f * mood.Drawer));
            yield return body.On(Cut.Put("slip", 60, 30, 5 * Sin(wave)));
        }
        if (act == 2)
            yield return body.On(Cut.Put("emitter", 0, -4, mood.Time * 120));
        var swell = act switch { 0 => 1.1f, 1 => 1.14f, _ => 1.26f };
        yield return body.On(Cut.Put("eye", 0, -4, size: swell));
        var look = act == 2 ? new Vector2(7 * Cos(wave * 2), 7 * Sin(wave * 2)) : new Vector2(5 * Sin(wave), 3);
        yield return body.On(Cut.Put(fall > .6f ? "lens_out" : "lens", look.X, look.Y - 4, size: act == 2 ? 1.1f : 1));
        if (act < 2)
        {
            yield return body.On(Cut.Put("lid", 0, -4, size: swell * 1.02f, high: .25f + .75f * mood.Lid));
            yield return body.On(Cut.Put("eyeshade", 0, -38, act == 1 ? -7 : 0));
        }
        if (act == 0)
            yield return body.On(Cut.Put("number", 0, -57));
        foreach (var side in Cut.Sides)
        {
            var up = side < 0 ? mood.Stamp : mood.Stamp * .3f;
            Vector2 shoulder = new(side * 66, 44), hand = new(side * (100 + 24 * up), 66 - 66 * up + 3 * Sin(wave + side) - 24 * fall);
            var elbow = Cut.Elbow(shoulder, hand, 34, -side);
            yield return body.On(Cut.Bone("arm", 36, shoulder, elbow, side));
            yield return body.On(Cut.Bone("arm", 36, elbow, hand, side));
            yield return body.On(Cut.Put(side < 0 ? "stamp" : "pen", hand.X, hand.Y, side < 0 ? 24 * up - 70 * fall : -18 - 20 * up - 60 * fall));
        }
        for (var i = 0; i < act * 4 && fall < 1; i++) // nobody will ever find these forms again
            yield return Cut.Put("sheet", 130 * Sin(i * 2.1f + wave * .3f), y + 60 * Cos(i * 1.7f) + 26, i * 50 + 20 * Sin(wave + i), size: .8f);
        yield return body.On(Cut.Point("beam", 0, 8));
    }

    /// <summary>Under the shell: pigeonholes.</summary>
    private static void Files(Pencil pencil)
    {
        pencil.Plate(0, 0, 178, 96, 20, Iron);
        for (var i = 0; i < 14; i++)
        {
            float x = -72 + i % 7 * 24, y = i < 7 ? -24 : 22;
            if (Abs(x) < 30)
                continue;
            pencil.Box(x, y, 20, 30, 3, Cut.Flat(0x1c2032));
            for (var k = 0; k < 3; k++)
                pencil.Inlay(Shapes.Box(x - 5 + k * 5, y + 3 + k * i % 3, 4, 20, 1), (k + i) % 4 == 0 ? Cut.Flat(0x2fc0a0) : Paper);
        }
        pencil.Mark(pencil.Lit(Cyan).Base, 4, -82, -2, -44, -2);
        pencil.Mark(pencil.Lit(Cyan).Base, 4, 44, -2, 82, -2);
    }

    private static void Casing(Pencil pencil)
    {
        foreach (var side in Cut.Sides)
            pencil.Hard(Teal, side * 60, -56, side * 92, -34, side * 102, 4, side * 88, 40, side * 62, 48);
        pencil.Part(Shapes.Rounded(14, -84, -28, -58, -60, 58, -60, 84, -28, 84, 26, 58, 50, -58, 50, -84, 26), Shell, () =>
        {
            using var seam = Colour.Line(Shell.Dark, 3);
            pencil.Canvas.DrawLine(-84, 14, 84, 14, seam);
            pencil.Canvas.DrawLine(-50, 14, -50, 50, seam);
            pencil.Canvas.DrawLine(50, 14, 50, 50, seam);
        });
        pencil.Plate(-66, -16, 18, 9, 3, Teal);
        pencil.Plate(66, -16, 18, 9, 3, Teal);
        for (var k = 0; k < 3; k++)
            pencil.Ball(-74 + k * 9, 30, 3, 3, pencil.Lit(k == 1 ? Lens : Cyan));
        pencil.Ball(0, -4, 50, 48, Teal);
        pencil.Ball(0, -4, 44, 42, Night);
    }

    /// <summary>The drawer is also its mouth, and the corners hang.</summary>
    private static void Skirt(Pencil pencil)
    {
        pencil.Hard(Teal, -64, -8, 64, -8, 46, 20, -46, 20);
        pencil.Part(Shapes.Hard(-40, 12, -34, -1, 34, -1, 40, 12, 30, 14, 26, 8, -26, 8, -30, 14), Shell);
        pencil.Box(0, 3, 18, 4, 2, Steel);
    }

    private static void Eye(Pencil pencil) => pencil.Part(Shapes.Oval(0, 0, 36, 35), new Tone(0xf3f6fa, 0xffffff, 0xb4c0d4), () =>
    {
        foreach (var side in Cut.Sides)
        {
            pencil.Mark(0xe8808a, 2, side * 35, 4, side * 27, 2, side * 23, 8);
            pencil.Mark(0xe8808a, 2, side * 31, -14, side * 25, -10);
        }
    });

    private static void Pupil(Pencil pencil)
    {
        pencil.Ball(0, 0, 21, 21, Night);
        pencil.Ball(0, 0, 15, 15, pencil.Lit(Lens));
        pencil.Inlay(Shapes.Oval(0, 0, 6, 6), Cut.Flat(0x7a1020));
        pencil.Inlay(Shapes.Oval(-6, -7, 4, 4), Cut.Flat(Colour.White));
        pencil.Glow(0, 0, 42, Lens, .45f);
    }

    private static void PupilOut(Pencil pencil)
    {
        pencil.Ball(0, 0, 21, 21, Night);
        pencil.Mark(0x6c7390, 4, -9, -9, 9, 9);
        pencil.Mark(0x6c7390, 4, -9, 9, 9, -9);
    }

    /// <summary>Hangs from the top of the eye.</summary>
    private static void Lid(Pencil pencil) => pencil.Part(Shapes.Soft(-40, -2, -40, -34, 0, -46, 40, -34, 40, -2, 0, 4), Teal, () =>
        pencil.Mark(Teal.Light, 3, -30, -8, 30, -8));

    /// <summary>One sees the eye through it.</summary>
    private static void Eyeshade(Pencil pencil)
    {
        using var brim = Shapes.Soft(-58, -12, 58, -12, 76, -2, 52, 11, 0, 17, -52, 11, -76, -2);
        using (SKPaint line = Colour.Line(Colour.Ink, 2.4f), green = Colour.Fill(Shade.Base, .8f), light = Colour.Line(Shade.Light, 4, .9f))
        {
            pencil.Canvas.DrawPath(brim, line);
            if (!pencil.Inking)
            {
                pencil.Canvas.DrawPath(brim, green);
                pencil.Canvas.DrawArc(new SKRect(-54, -18, 54, 11), 100, 52, false, light);
            }
        }
        pencil.Box(0, -11, 112, 10, 4, Teal);
    }

    private static void Emitter(Pencil pencil)
    {
        for (var i = 0; i < 3; i++)
            pencil.At(0, 0, i * 120, () =>
            {
                pencil.Hard(Steel, -13, -44, 13, -44, 8, -64, -8, -64);
                pencil.Ball(0, -62, 7, 7, pencil.Lit(Lens));
            });
        pencil.Ball(0, 0, 51, 51, Steel);
        pencil.Ball(0, 0, 45, 45, Night);
    }

    private static void Jar(Pencil pencil, int who)
    {
        pencil.Box(0, 6, 38, 14, 3, Teal);
        pencil.Part(Shapes.Rounded(10, -19, 2, -19, -46, 19, -46, 19, 2), Glass, () =>
        {
            Face(pencil, who);
            pencil.Mark(Colour.White, 3.4f, -15, -40, -15, -12);
        });
        pencil.Box(0, -47, 30, 8, 3, Steel);
        pencil.Ball(0, -53, 4, 4, pencil.Lit(Cyan));
    }

    /// <summary>A professor, a great thinker, a singer, and somebody who was only visiting.</summary>
    private static void Face(Pencil pencil, int who)
    {
        var brow = who == 1 ? 34 : 28;
        pencil.Soft(Thinker, -13, -8, -15, -brow, 0, -brow - 8, 15, -brow, 13, -8, 0, -1);
        if (who == 0)
            pencil.Inlay(Shapes.Oval(0, -5, 11, 6), Hair);
        if (who == 2)
            pencil.Ball(0, -33, 14, 6, Flesh);
        if (who == 3)
            pencil.Hard(Orange, -17, -25, -10, -28, -8, -38, 8, -38, 10, -28, 17, -25);
        foreach (var side in Cut.Sides)
        {
            if (who == 0)
                pencil.Inlay(Shapes.Oval(side * 6, -18, 5.5f, 5.5f), Cut.Flat(0x5a78a0));
            pencil.Inlay(Shapes.Oval(side * 6, -18, who == 0 ? 4 : 3, who == 1 ? 1.2f : 4), Cut.Flat(who == 0 ? Colour.White : Colour.Ink));
            if (who == 0)
                pencil.Inlay(Shapes.Oval(side * 6, -18, 2, 2), Cut.Flat(Colour.Ink));
        }
        if (who > 1)
            pencil.Inlay(Shapes.Oval(0, -9, 3, who == 2 ? 4 : 1.5f), Cut.Flat(0x8c3040));
    }

    /// <summary>They dance before they beam home.</summary>
    private static void Free(Pencil pencil, int who)
    {
        pencil.Halo(0, -4, 44, Cyan, .7f);
        foreach (var side in Cut.Sides)
            pencil.Limb(new SKPoint(side * 7, 5), new SKPoint(side * 19, who % 2 == 0 ? -8 : side * 8), 5, Blue);
        pencil.Hard(Blue, -8, -2, 8, -2, 13, 24, -13, 24);
        pencil.Mark(Gold.Base, 3, -12, 21, 12, 21);
        Face(pencil, who);
    }

    private static void OpenJar(Pencil pencil)
    {
        pencil.Box(0, 6, 38, 14, 3, Teal);
        pencil.Hard(Glass, -19, 1, -19, -18, -11, -8, -4, -24, 5, -6, 12, -20, 19, -12, 19, 1);
    }

    private static void Pod(Pencil pencil)
    {
        pencil.Box(-16, 0, 20, 16, 3, Steel);
        pencil.Part(Shapes.Rounded(8, -17, -28, 17, -28, 21, 18, 11, 32, -11, 32, -21, 18), Teal);
        pencil.Part(Shapes.Rounded(6, -14, -36, 14, -36, 18, -12, -18, -12), Shell);
        pencil.Box(0, 30, 26, 8, 2, Night);
    }

    private static void Flame(Pencil pencil)
    {
        if (pencil.Inking)
            return;
        pencil.Glow(0, 10, 34, 0x3fc8ff, .8f);
        using SKPath wide = Shapes.Soft(-11, -2, 11, -2, 8, 22, 0, 44, -8, 22), core = Shapes.Soft(-6, -2, 6, -2, 4, 14, 0, 28, -4, 14);
        using SKPaint blue = Colour.Fill(0x6fe4ff, .9f), white = Colour.Fill(Colour.White);
        pencil.Canvas.DrawPath(wide, blue);
        pencil.Canvas.DrawPath(core, white);
    }

    private static void Arm(Pencil pencil)
    {
        pencil.Limb(new SKPoint(0, 0), new SKPoint(0, 36), 11, Steel);
        pencil.Ball(0, 0, 8, 8, Shell);
    }

    private static void Stamp(Pencil pencil)
    {
        pencil.Ball(0, 0, 11, 10, Wood);
        pencil.Limb(new SKPoint(0, 6), new SKPoint(0, 18), 9, Wood);
        pencil.Box(0, 26, 44, 15, 4, Wood);
        pencil.Box(0, 36, 48, 8, 2, Crimson);
    }

    private static void Pen(Pencil pencil)
    {
        pencil.Limb(new SKPoint(0, -26), new SKPoint(0, 22), 13, Teal);
        pencil.Box(0, 18, 16, 5, 2, Gold);
        pencil.Hard(Gold, -7, 22, 7, 22, 0, 48);
        pencil.Mark(Colour.Ink, 1.6f, 0, 30, 0, 46);
    }

    private static void Drawer(Pencil pencil)
    {
        pencil.Box(0, 0, 66, 24, 4, Steel);
        for (var k = -1; k < 2; k++)
        {
            pencil.Ball(k * 19, -7, 9, 9, Shell);
            pencil.Ball(k * 19, -6, 4, 4, pencil.Lit(Lens));
        }
        pencil.Box(0, 8, 70, 18, 4, Shell);
        pencil.Box(0, 8, 20, 5, 2, Steel);
    }

    /// <summary>A form, to be filled in three times.</summary>
    private static void Slip(Pencil pencil) => pencil.Part(Shapes.Soft(-9, 0, 9, 0, 11, 26, 5, 46, 12, 64, -4, 68, -10, 48, -7, 26), Paper, () =>
    {
        for (var k = 0; k < 6; k++)
            pencil.Mark(0x8b96ac, 2, -4, 9 + k * 8, 5 - k % 2 * 3, 9 + k * 8);
    });

    private static void Sheet(Pencil pencil)
    {
        pencil.Hard(Paper, -8, -11, 5, -11, 9, -6, 8, 11, -8, 11);
        for (var k = 0; k < 3; k++)
            pencil.Mark(0x8b96ac, 1.6f, -4, -4 + k * 5, 4, -4 + k * 5);
    }

    private static void Number(Pencil pencil)
    {
        pencil.Box(0, 0, 40, 22, 4, Steel);
        pencil.Box(0, 0, 32, 15, 2, Night);
        if (pencil.Inking)
            return;
        using var amber = Colour.Line(Amber, 2.6f);
        for (var k = -1; k < 2; k++)
            pencil.Canvas.DrawRoundRect(k * 10 - 2.6f, -4.6f, 5.2f, 9.2f, 2, 2, amber);
    }

    private static void Leg(Pencil pencil)
    {
        pencil.Limb(new SKPoint(0, 0), new SKPoint(12, 28), 10, Steel);
        pencil.Hard(Teal, 0, 26, 22, 26, 30, 44, -6, 44);
    }
}
