using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>The effects of his jetpack, his fists and his voice on the ground and the air around him.</summary>
internal static class DuzevuEffects
{
    private static readonly Tone soot = new(0x5a4c52, 0x8c7a78, 0x3c323c);
    private static readonly Tone earth = new(0x9f8263, 0xcdb08c, 0x745a45);

    public static IReadOnlyList<Effect> All { get; } =
    [
        new("hero_duzevu_fire", 12, 3, 40, static (brush, time) => Fire(brush, time)),
        new("hero_duzevu_smoke", 10, 3, 76, static (brush, time) => Smoke(brush, time)),
        new("hero_duzevu_blaze", 10, 2, 56, static (brush, time) => Blaze(brush, time)),
        new("hero_duzevu_dust", 9, 2, 60, static (brush, time) => Dust(brush, time)),
        new("hero_duzevu_slam", 12, 2, 110, static (brush, time) => Slam(brush, time)),
        new("hero_duzevu_roar", 10, 2, 90, static (brush, time) => Roar(brush, time)),
        Effect.Still("hero_duzevu_crack", 70, static brush => Crack(brush)),
    ];

    /// <summary>A pool of flames that slowly burns down.</summary>
    private static void Fire(Brush brush, float time)
    {
        var power = Ease(time * 6) * (1 - Part(time, .55f, 1));
        brush.Glow(0, -4, 34 * power, Light.Fire, .7f);
        for (var i = 0; i < 5; i++)
        {
            float x = (i - 2) * 8, lick = Sin((time * 3 + i * .37f) * Tau), middle = 1 - Abs(i - 2) * .22f;
            brush.Flame(x, 2 - Abs(i - 2), 13 * power * middle, (20 + 6 * lick) * power * middle, lick * 4, Light.Fire);
        }
    }

    private static void Smoke(Brush brush, float time) => brush.Cloud(
        Enumerable.Range(0, 5).Select(i => new Brush.Puff((Chance(i) - .5f) * 26 * (.6f + time), -8 - 34 * Ease(time) * (.6f + .6f * Chance(i, 2)),
            (6 + 5 * Chance(i, 3)) * (.6f + .7f * time))), soot, .75f * Ease(time * 5) * (1 - Part(time, .4f, 1)));

    /// <summary>The larger engine's fire: blue at the center, with sparks.</summary>
    private static void Blaze(Brush brush, float time)
    {
        var power = Ease(time * 5) * (1 - Part(time, .5f, 1));
        brush.Glow(0, -6, 46 * power, Light.Cyan, .8f);
        for (var i = 0; i < 3; i++)
            brush.Flame((i - 1) * 12, 4, 16 * power, (34 - 8 * Abs(i - 1) + 6 * Sin((time * 3 + i * .4f) * Tau)) * power, (i - 1) * 5, Light.Cyan);
        brush.Sparks(time, 8, 5, 44, 40, 3.4f, Light.Fire);
    }

    private static void Dust(Brush brush, float time)
    {
        brush.Cloud(Enumerable.Range(0, 9).Select(i =>
        {
            var place = Brush.Polar(0, 0, 12 + 34 * Ease(time) * (.8f + .3f * Chance(i)), i * Tau / 9 + Chance(i, 4));
            return new Brush.Puff(place.X, place.Y * Brush.Slant - 3 - 5 * time, (5 + 3 * Chance(i, 2)) * (1 - .6f * time));
        }), earth, .9f * (1 - Part(time, .45f, 1)));
        brush.Glow(0, 0, 26, Light.Fire, .6f - 2 * time);
    }

    /// <summary>A wave runs out from his fist, and the ground flies up.</summary>
    private static void Slam(Brush brush, float time)
    {
        brush.Glow(0, 0, 84, Light.Fire, 1 - 2 * time);
        brush.Star(0, -2, 34 * (1 - Part(time, 0, .3f)), 9, Light.Amber, .2f);
        brush.Ring(0, 0, 96 * Ease(time), 9 * (1 - time), Light.Fire);
        brush.Ring(0, 0, 70 * Ease(Part(time, .1f, 1)), 6 * (1 - Part(time, .1f, .8f)), Light.Amber);
        brush.Cloud(Enumerable.Range(0, 12).Select(i =>
        {
            var place = Brush.Polar(0, 0, 20 + 60 * Ease(time), i * Tau / 12 + Chance(i, 3));
            return new Brush.Puff(place.X, place.Y * Brush.Slant - 4 - 12 * Swell(time) * Chance(i, 1), (8 + 4 * Chance(i)) * (1 - .7f * time));
        }), earth, .9f * (1 - Part(time, .4f, 1)));
        brush.Debris(time, 12, 6, 84, 44, 4.6f, earth);
    }

    /// <summary>Waves of sound that grow from his mouth.</summary>
    private static void Roar(Brush brush, float time)
    {
        brush.Glow(0, 0, 40, Light.Red, .6f * (1 - time));
        for (var i = 0; i < 3; i++)
        {
            var grown = Part(time, i * .16f, .68f + i * .16f);
            if (grown is > 0 and < 1)
                brush.Ring(0, 0, 12 + 72 * Ease(grown), 7 * (1 - grown), i == 1 ? Light.Red : Light.Amber, 1, .8f);
        }
    }

    private static void Crack(Brush brush) => brush.Among(0, 0, 0, 1, Brush.Slant, () =>
    {
        using var dark = Colour.Fill(0x2b2230, .55f);
        brush.Canvas.DrawCircle(0, 0, 15, dark);
        for (var i = 0; i < 9; i++)
        {
            float angle = i * Tau / 9 + .5f * Chance(i, 2), length = 34 + 26 * Chance(i), half = .14f;
            SKPoint tip = Brush.Polar(0, 0, length, angle + .12f), bend = Brush.Polar(0, 0, length * .55f, angle - .1f);
            SKPoint left = Brush.Polar(0, 0, 11, angle - half * 1.6f), right = Brush.Polar(0, 0, 11, angle + half * 1.6f);
            using var split = Shapes.Hard(left.X, left.Y, bend.X, bend.Y, tip.X, tip.Y, bend.X * 1.05f + 2, bend.Y * 1.05f + 3, right.X, right.Y);
            brush.Canvas.DrawPath(split, dark);
        }
    });
}
