/*
 * Draws what Old Grumble throws and what it does to the ground: bombs, blasts, craters, cracks,
 * flying rocks, smoke, rays and drops of slime. The table's lambdas call one drawing method each,
 * and numbered variants pass their number on as size, strength or seed. Moving effects are worked
 * out afresh from time, with Chance or a newly seeded Rough for irregularity, so nothing is
 * carried over between moments. Marks that lie on the ground are drawn as circles inside Among,
 * which flattens them, while rising clouds flatten only the position of each puff.
 */
using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>
/// Everything that Old Grumble throws, breaks and leaves behind. The stones in which he sleeps are in
/// <see cref="GrumbleCrystals"/>.
/// </summary>
internal static class GrumbleEffects
{
    private static readonly Tone slime = new(0x9be03c, 0xe9ffa8, 0x4f9a2a), soil = new(0x6b5040, 0x92735a, 0x443229), dust = new(0xa58c74, 0xd8c4aa, 0x74604e);

    /// <summary>
    /// BlastGround sets both the size of the red circle and the number given to its table entry, so
    /// the two change together. RangeSlant is the flattening of that circle alone; the other ground
    /// marks start from Brush.Slant.
    /// </summary>
    private const float BlastGround = 200, RangeSlant = .75f;

    /// <summary>
    /// In the numbered families i makes the name and also the look. Craters get a radius of 36, 50
    /// and 64, and clods 2 and 4 are soil while 1 and 3 are basalt. Each lambda captures the i of
    /// its own Select call, so the variants stay apart although they are drawn later.
    /// </summary>
    public static IReadOnlyList<Effect> All { get; } =
    [
        Effect.Loop("grumble_bomb", 12, 2, 34, static (brush, time) => Bomb(brush, time)),
        new("grumble_bomb_burst", 11, 3, 108, static (brush, time) => Burst(brush, time)),

        .. Enumerable.Range(1, 3).Select(static i => Effect.Still($"grumble_crater_{i}", 46 + 22 * i, brush => Crater(brush, 22 + 14 * i, i))),
        .. Enumerable.Range(1, 2).Select(static i => new Effect($"grumble_cracks_{i}", 8, 2, 104, (brush, time) => Cracks(brush, time, i * 7))),
        .. Enumerable.Range(1, 2).Select(static i => new Effect($"grumble_rocks_{i}", 12, 2, 120, (brush, time) => Rocks(brush, time, i * 5))),
        .. Enumerable.Range(1, 2).Select(static i => new Effect($"grumble_dust_{i}", 9, 3, 110, (brush, time) => Blow(brush, time, i * 3))),

        Effect.Loop("grumble_blast", 8, 2, 92, static (brush, time) => Blast(brush, time)),
        new("grumble_blast_wave", 9, 4, 130, static (brush, time) => Wave(brush, time)),
        Effect.Still("grumble_blast_arrow", 26, static brush => Arrow(brush)),
        Effect.Still("grumble_blast_ground", BlastGround + 4, static brush => RedGround(brush)),
        Effect.Still("grumble_scorch", 240, static brush => Scorch(brush)),
        Effect.Loop("grumble_smoke", 15, 3, 146, static (brush, time) => Smoke(brush, time)),

        Effect.Loop("grumble_ray", 10, 3, 190, static (brush, time) => Ray(brush, time)),
        Effect.Still("grumble_drop", 18, static brush => Drop(brush)),
        new("grumble_drop_splash", 8, 2, 26, static (brush, time) => Splash(brush, time)),
        .. Enumerable.Range(1, 4).Select(static i => Effect.Still($"grumble_clod_{i}", 16, brush => brush.Piled(Brush.Piece.Rock, 7 + i * 1.6f, i, i * 40,
            i % 2 == 0 ? soil : Tones.Basalt)))
    ];

    /// <summary>A ripe thing with spikes that tumbles. Its contents are boiling.</summary>
    private static void Bomb(Brush brush, float time)
    {
        brush.Glow(0, 0, 33, Light.Green, .7f);
        brush.At(0, 0, () => brush.Solid(pencil =>
        {
            // Six spikes at steps of 60 degrees. They start at 11, inside the body, which is drawn
            // after them and hides their roots.
            for (var i = 0; i < 6; i++)
                pencil.At(0, 0, i * 60 + 10, () => pencil.Hard(Tones.Bone, 11, -4.5f, 23, 0, 11, 4.5f));
            pencil.Ball(0, 0, 15.5f, 14, slime);
            pencil.Ball(5, -3, 4.5f, 4, Tones.Plum);
            pencil.Ball(-6, 4, 3.4f, 3, Tones.Plum);
            pencil.Ball(-3, -7, 2.4f, 2.2f, Tones.Plum);
        }), time * 360);
        // Two whole beats per loop, so it joins up. It stands outside the turn, so this light
        // stays at the upper left while the bomb tumbles.
        brush.Glow(-3, -4, 12, Light.Green, .5f + .3f * Sin(time * Tau * 2));
    }

    private static void Burst(Brush brush, float time)
    {
        float rest = 1 - time, spread = Ease(time);
        brush.Glow(0, -14, 100 * rest, Light.Green, .9f * rest);
        brush.Ring(0, 0, 84 * spread, 9 * rest, Light.Green, rest);
        // Fully visible for the first third of the time, and only then does the cloud fade.
        brush.Faded(Min(1, 1.5f * rest), () => brush.Cloud(Enumerable.Range(0, 15).Select(i =>
        {
            var place = Brush.Polar(0, 0, (14 + 44 * spread) * (.5f + .5f * Chance(i)), i * Tau / 15);
            // The puffs rise by at least 10, growing with spread. This is taken off after the
            // flattening, so the cloud gains its full height.
            return new Brush.Puff(place.X, place.Y * Brush.Slant - 10 - (14 + 40 * Chance(i, 2)) * spread,
                (17 - 8 * Chance(i, 3)) * (.5f + Swell(time)) * (1 - .5f * time));
        }), new Tone(0x7a9a3c, 0xb4d66a, 0x4c6a2c), .9f));
        brush.Debris(time, 9, 4, 88, 50, 7, soil);
        brush.Solid(pencil =>
        {
            for (var i = 0; i < 14; i++)
            {
                var drop = Brush.Thrown(i, 31, time, 96, 46);
                // A drop still has a fifth of its size at the end.
                var size = (3 + 4 * Chance(i, 6)) * (1 - time * .8f);
                pencil.Ball(drop.X, drop.Y, size, size * 1.15f, slime);
            }
        });
        // time * 3.3 is .99 at .3, so the flash has all but run its course when it is dropped.
        if (time < .3f) brush.Flash(0, -12, time * 3.3f, 46, Light.Green);
    }

    /// <summary>The stronger the blow, the deeper the crater, and the more stones around it.</summary>
    private static void Crater(Brush brush, float radius, int strength)
    {
        // One Rough serves the outlines, then the cracks, then the stones. A further draw early on
        // changes everything that comes after it.
        var rough = new Rough(strength * 17);
        brush.Among(0, 0, 0, 1, Brush.Slant + .06f, () =>
        {
            using SKPath wide = rough.Blob(0, 0, radius * 1.34f, radius * 1.34f, 13, .2f), edge = rough.Blob(0, 0, radius, radius, 12, .1f),
                floor = rough.Blob(0, radius * .2f, radius * .76f, radius * .66f, 10, .12f);
            using SKPaint soot = Colour.Fill(0x2a1f20, .34f), wall = Colour.Fill(0x3a2a26, .95f), deep = Colour.Fill(0x1c1418, .95f),
                ink = Colour.Line(Colour.Ink, 2.4f, .85f);
            // The cracks start at .8 of the radius and are painted first, so the crater covers
            // their inner ends. Strengths 1 to 3 give 7, 9 and 11 of them.
            for (var i = 0; i < 5 + strength * 2; i++)
            {
                // The upper limit is 1.5 radii for strength 1 and 2 for strength 3. Strength has
                // to be at least 1, as for 0 the limit would fall below the lower one of 1.3.
                float angle = i * Tau / (5 + strength * 2) + rough.Next() * .3f, far = radius * rough.Between(1.3f, 1.25f + .25f * strength);
                SKPoint start = Brush.Polar(0, 0, radius * .8f, angle), bend = Brush.Polar(0, 0, radius * 1.15f, angle + rough.Between(-.13f, .13f)),
                    end = Brush.Polar(0, 0, far, angle);
                using var crack = Shapes.Open(false, start.X, start.Y, bend.X, bend.Y, end.X, end.Y);
                using var dark = Colour.Line(0x241a1c, 2 + strength, .8f);
                brush.Canvas.DrawPath(crack, dark);
            }
            brush.Canvas.DrawPath(wide, soot);
            brush.Canvas.DrawPath(edge, wall);
            brush.Canvas.Save();
            // The floor is shifted down by a fifth of the radius, so more of the far wall shows
            // and the pit looks deep. The clip keeps it inside the uneven edge.
            brush.Canvas.ClipPath(edge, antialias: true);
            brush.Canvas.DrawPath(floor, deep);
            brush.Canvas.Restore();
            // After Restore, or the clip would cut off the outer half of this line.
            brush.Canvas.DrawPath(edge, ink);
        });
        for (var i = 0; i < 6 + strength * 4; i++)
        {
            // Starting at -PI, the stones go round the far side first and the near side last, so
            // the near ones cover those behind.
            var angle = -PI + i * Tau / (6 + strength * 4) + .2f * rough.Next();
            // The stones stand upright outside Among, so only their position is flattened. The
            // factor has to be the same as there, or they would leave the crater's edge.
            float x = Cos(angle) * radius * 1.06f, y = Sin(angle) * radius * 1.06f * (Brush.Slant + .06f), size = rough.Between(3.5f, 5 + strength * 2);
            brush.Solid(pencil => pencil.Stone(x, y, size * 2, size * 1.5f, i % 3 == 0 ? Tones.Basalt : soil));
        }
    }

    /// <summary>They spread from the point of impact.</summary>
    private static void Cracks(Brush brush, float time, int seed) => brush.Faded(Min(1, 2.4f * (1 - time)),
        () => brush.Among(0, 0, 0, 1, Brush.Slant + .06f, () =>
    {
        // The same seed each time gives every crack the same direction and final length while it
        // grows. The numbers must therefore be drawn in the same order at every moment.
        var rough = new Rough(seed);
        for (var i = 0; i < 9; i++)
        {
            // Nine steps of .7 make 6.3, almost exactly one round. The growth runs ahead of the
            // effect: Ease is given 1 at a time of .625.
            float angle = i * .7f + rough.Next() * .3f, length = rough.Between(56, 98) * Ease(time * 1.6f);
            SKPoint middle = Brush.Polar(0, 0, length * .5f, angle + rough.Between(-.24f, .24f)), end = Brush.Polar(0, 0, length, angle);
            using var dark = Colour.Line(0x241a1c, 4.5f, .85f);
            using var crack = Shapes.Open(false, 0, 0, middle.X, middle.Y, end.X, end.Y);
            brush.Canvas.DrawPath(crack, dark);
            // The light follows the same three points as the dark line and lies on top of it, but
            // begins to fade at once.
            brush.Glint(Shapes.Open(false, 0, 0, middle.X, middle.Y, end.X, end.Y), 1.8f, Light.Violet, 1 - time);
        }
    }));

    private static void Rocks(Brush brush, float time, int seed)
    {
        // The three calls use seed, seed + 9 and seed + 3. With the seeds 5 and 10 from the table,
        // all six values differ.
        brush.Debris(time, 8, seed, 74, 78, 11, Tones.Basalt);
        brush.Debris(time, 12, seed + 9, 96, 62, 6, soil);
        brush.Debris(time, 5, seed + 3, 46, 100, 8, soil);
    }

    private static void Blow(Brush brush, float time, int seed)
    {
        float rest = 1 - time, far = 92 * Ease(time);
        brush.Ring(0, 0, far, 8 * rest, Light.White, .5f * rest);
        brush.Faded(Min(1, 1.7f * rest), () => brush.Cloud(Enumerable.Range(0, 18).Select(i =>
        {
            // The first five puffs stay at .3 of the radius and rise as a column, and the others
            // form the rim. Steps of 2.4 radians, close to the golden angle, spread them without
            // visible rows.
            var place = Brush.Polar(0, 0, far * (i < 5 ? .3f : .7f + .26f * Chance(i, seed)), i * 2.4f);
            return new Brush.Puff(place.X, place.Y * Brush.Slant - (i < 5 ? 44 : 14) * Ease(time) * (.4f + Chance(i, seed + 1)),
                (9 + 12 * Chance(i, seed + 2)) * (1 - .55f * time));
        }), dust, .88f));
    }

    /// <summary>The blast that he spits: light with a tail of rays.</summary>
    private static void Blast(Brush brush, float time)
    {
        brush.Glow(0, 0, 90, Light.Green, .9f);
        // In a loop of 40 degrees a star with nine rays turns by exactly one ray, and looks the
        // same at the end as at the start. The white one turns the other way by 51 degrees, about
        // a seventh of a circle.
        brush.Star(0, 0, 60 + 8 * Sin(time * Tau), 9, Light.Green, time * 40, .4f);
        brush.Star(0, 0, 44, 7, Light.White, -time * 51, .5f);
        brush.Dot(0, 0, 24, 0xd8ffb0);
        brush.Dot(0, 0, 18, Colour.White);
    }

    private static void Wave(Brush brush, float time)
    {
        float rest = 1 - time, far = 124 * Ease(time);
        brush.Glow(0, -6, 128 * rest, Light.Green, rest);
        brush.Ring(0, 0, far, 16 * rest, Light.Green, rest);
        brush.Ring(0, 0, far * .72f, 9 * rest, Light.White, .8f * rest);
        // It is shown more than twice as large, so it needs many small balls.
        brush.Faded(Min(1, 1.6f * rest), () => brush.Cloud(Enumerable.Range(0, 90).Select(i =>
        {
            // The first 40 puffs fill the middle. The square root spreads them evenly over the
            // area: puff 10 is at .31 of the radius, half as far as the limit of .62. The other 50
            // make the rim.
            var place = Brush.Polar(0, 0, far * (i < 40 ? .62f * Sqrt(i / 40f) : .78f + .18f * Chance(i, 4)), i * 2.4f);
            return new Brush.Puff(place.X, place.Y * Brush.Slant - (i < 40 ? 54 : 13) * Ease(time) * (.3f + .7f * Chance(i)),
                (5 + 7 * Chance(i, 2)) * (1 - .5f * time));
        }), new Tone(0x5c4c50, 0x9a8a86, 0x372c34), .95f));
        brush.Debris(time, 26, 8, 124, 74, 4, Tones.Basalt);
    }

    /// <summary>One of a ring of arrows that point at what will be destroyed.</summary>
    private static void Arrow(Brush brush)
    {
        brush.Glow(0, 0, 25, Light.Red, .5f);
        using SKPath shape = Shapes.Hard(17, 0, -7, -13, -2, 0, -7, 13), tail = Shapes.Hard(-9, -5, -17, -7, -14, 0, -17, 7, -9, 5);
        using SKPaint ink = Colour.Line(Colour.Ink, 4), red = Colour.Fill(0xff5a4a);
        // The fill covers the inner half of the ink line, which leaves a dark rim of 2 around each
        // piece.
        foreach (var path in (SKPath[])[shape, tail])
        {
            brush.Canvas.DrawPath(path, ink);
            brush.Canvas.DrawPath(path, red);
        }
    }

    /// <summary>Everything that a blast will reach, to its very edge.</summary>
    private static void RedGround(Brush brush) => brush.Among(0, 0, 0, 1, RangeSlant, () =>
    {
        // The circles are drawn this much inside BlastGround. The ink, 5 wide around a radius of
        // 197, ends at 199.5 and so never marks ground beyond the range.
        const float edge = 3;
        using SKPaint fill = Colour.Fill(0xff3a30, .2f), ink = Colour.Line(Colour.Ink, edge + 2, .7f), red = Colour.Line(0xff5a4a, edge);
        brush.Canvas.DrawCircle(0, 0, BlastGround - edge, fill);
        brush.Canvas.DrawCircle(0, 0, BlastGround - edge, ink);
        brush.Canvas.DrawCircle(0, 0, BlastGround - edge, red);
    });

    private static void Scorch(Brush brush) => brush.Among(0, 0, 0, 1, Brush.Slant + .16f, () =>
    {
        var rough = new Rough(88);
        // The soot is transparent at 236, a little beyond the patch's nominal radius of 226, so it
        // thins out toward the uneven rim.
        using (var soot = SKShader.CreateRadialGradient(default, 236,
            [Colour.Of(0x120e12, .86f), Colour.Of(0x1a151a, .66f), Colour.Of(0x2a2024, 0)], [0, .5f, 1],
            SKShaderTileMode.Clamp))
        using (var paint = new SKPaint { IsAntialias = true, Shader = soot })
        using (var patch = rough.Blob(0, 0, 226, 226, 19, .1f))
            brush.Canvas.DrawPath(patch, paint);
        // Seventeen steps of .37 go once round the circle.
        for (var i = 0; i < 17; i++)
        {
            float angle = i * .37f + rough.Next() * .2f, far = rough.Between(16, 70);
            var last = Brush.Polar(0, 0, far, angle);
            // Each piece is .74 as wide as the last. A streak that starts 8 wide has seven pieces
            // at most, and fewer if it gets to 196 first.
            for (var width = rough.Between(5, 8); width > 1 && far < 196; width *= .74f)
            {
                far += rough.Between(16, 34);
                angle += rough.Between(-.17f, .17f);
                var next = Brush.Polar(0, 0, far, angle);
                using (var dark = Colour.Line(0x0f0c10, width, .8f))
                    brush.Canvas.DrawLine(last, next, dark);
                // Only every third streak glows, and only while it is wide enough to hold a
                // thinner line of light.
                if (i % 3 == 0 && width > 2)
                    brush.Glint(Shapes.Open(false, last.X, last.Y, next.X, next.Y), width * .3f, Light.Green, .6f);
                // The next piece starts where this one ended, which keeps the streak in one line.
                last = next;
            }
        }
        for (var i = 0; i < 40; i++)
        {
            var place = Brush.Polar(0, 0, rough.Between(60, 226), i * 2.4f);
            brush.Dot(place.X, place.Y, rough.Between(2, 7), 0x141014, .5f);
        }
    });

    /// <summary>It rises, leans in the wind and thins out, over and over.</summary>
    private static void Smoke(Brush brush, float time) => brush.Cloud(Enumerable.Range(0, 15).Select(i =>
    {
        // Each puff is a fifteenth of the way ahead of the one before and starts again at the
        // bottom after the top. At time 1 all are back where they were at 0.
        var way = Fraction(time + i / 15f);
        // The last factor shrinks a puff from a little over half way until it is nothing at the
        // top, so its jump back to the ground is not seen.
        return new Brush.Puff(30 * way * way + 22 * (Chance(i) - .5f) * way, -132 * way,
            (6 + 17 * Sqrt(way) * (.7f + .5f * Chance(i, 3))) * Min(1, 2.1f * (1 - way)));
    }), new Tone(0x4a4248, 0x7a7076, 0x2e282e), .62f);

    /// <summary>Light breaks out upward.</summary>
    private static void Ray(Brush brush, float time)
    {
        var beat = .8f + .2f * Sin(time * Tau);
        brush.Glow(0, 0, 44, Light.Cyan, .9f * beat);
        // The middle beam is 22 wide and reaches up to -184; the outer two are 14 wide and end at
        // -150. The white core follows, so it lies over them.
        for (var i = -1; i < 2; i++)
            brush.Streak(new SKPoint(i * 26, -184 + Abs(i) * 34), new SKPoint(0, 0), (22 - 8 * Abs(i)) * beat, Light.Cyan, .95f);
        brush.Streak(new SKPoint(0, -150), new SKPoint(0, 0), 9 * beat, Light.White);
    }

    private static void Drop(Brush brush)
    {
        brush.Glow(0, 0, 14, Light.Green, .4f);
        // The point is at the top and the round end at the bottom, the shape of a drop that falls.
        brush.Solid(static pencil => pencil.Soft(slime, 0, -15, 4, -5, 6.5f, 3, 0, 9, -6.5f, 3, -4, -5));
    }

    private static void Splash(Brush brush, float time)
    {
        brush.Ring(0, 0, 20 * Ease(time), 3 * (1 - time), Light.Green, 1 - time);
        brush.Solid(pencil =>
        {
            for (var i = 0; i < 7; i++)
            {
                // Thrown moves the drops as in Burst, but with much smaller figures for this small
                // splash.
                var drop = Brush.Thrown(i, 3, time, 22, 13);
                var size = 3 * (1 - time * .8f);
                pencil.Ball(drop.X, drop.Y, size, size, slime);
            }
        });
    }
}
