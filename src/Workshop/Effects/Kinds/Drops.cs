using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>Things that the player sends from orbit: capsules by cargo, bombs by load, the missiles of a strike.</summary>
internal static class Drops
{
    public static IReadOnlyList<Effect> All { get; } =
    [
        Effect.Loop("drop_gun_fall", 4, 2, 114, static (brush, time) => Capsule(brush, time, Tones.Blue, Tones.Amber, Light.Fire)),
        Effect.Loop("drop_accumulator_fall", 4, 2, 114, static (brush, time) => Capsule(brush, time, Tones.Cloth, Tones.Cyan, Light.Cyan)),
        Effect.Loop("drop_bollard_fall", 4, 2, 114, static (brush, time) => Spike(brush, time)),
        Effect.Loop("drop_mines_fall", 4, 2, 90, static (brush, time) => Disc(brush, time)),
        Effect.Loop("pod_flame", 4, 2, 120, static (brush, time) => Trail(brush, time, 34, Light.Fire)),
        Effect.Still("pod_glow", 120, static brush => Swollen(brush)),
        .. Enumerable.Range(1, 3).Select(static i => Effect.Still($"pod_piece_{i}", 16, brush => brush.Solid(pencil => Piece(pencil, i)))),

        Effect.Loop("titan_bomb", 6, 2, 106, static (brush, time) => TitanBomb(brush, time)),
        Effect.Loop("frost_bomb", 6, 2, 98, static (brush, time) => FrostBomb(brush, time)),
        Effect.Loop("strike_missile", 4, 2, 60, static (brush, time) => Missile(brush, time)),
        new("titan_blast", 9, 3, 122, static (brush, time) => TitanBlast(brush, time)),
        new("titan_cloud", 7, 3, 50, static (brush, time) => CloudBurst(brush, time)),
        new("frost_blast", 10, 3, 124, static (brush, time) => FrostBlast(brush, time)),
        new("strike_blast", 10, 2, 84, static (brush, time) => StrikeBlast(brush, time)),
        new("drop_dust", 8, 3, 92, static (brush, time) => Dust(brush, time)),
    ];

    /// <summary>Fire that streams upward from something that falls.</summary>
    private static void Trail(Brush brush, float time, float width, Light light)
    {
        brush.Glow(0, -width * .3f, width * 1.5f, light, .8f);
        for (var i = -1; i < 2; i++)
        {
            var length = width * (2.7f - Abs(i) * .8f + .4f * Sin((time + i * .31f) * Tau));
            brush.Streak(new SKPoint(i * width * .2f, -length), new SKPoint(i * width * .34f, width * .1f), width * .62f, light);
        }
    }

    private static void Capsule(Brush brush, float time, Tone hull, uint lamp, Light fire)
    {
        brush.At(0, -24, () => Trail(brush, time, 26, fire));
        brush.Solid(pencil =>
        {
            pencil.Hard(Tones.Iron, -17, -34, -10, -24, -10, -12, -17, -18);
            pencil.Hard(Tones.Iron, 17, -34, 10, -24, 10, -12, 17, -18);
            pencil.Part(Shapes.Rounded(6, -11, -34, 11, -34, 14, -12, 8, 0, -8, 0, -14, -12), hull);
            pencil.Box(0, -18, 13, 8, 3, pencil.Lit(lamp));
        });
        brush.Glow(0, 0, 18, fire, .8f);
    }

    private static void Spike(Brush brush, float time)
    {
        brush.At(0, -30, () => Trail(brush, time, 16, Light.Violet));
        brush.Solid(static pencil =>
        {
            pencil.Hard(Tones.Steel, -8, -36, 8, -36, 5, -10, 0, 2, -5, -10);
            pencil.Lid(0, -36, 12, Tones.Iron);
            pencil.Ball(0, -41, 5.4f, 5, pencil.Lit(Tones.Cyan));
            pencil.Mark(Tones.Cyan, 2, -5, -24, 5, -24);
        });
    }

    private static void Disc(Brush brush, float time)
    {
        brush.At(0, -12, () => Trail(brush, time, 22, Light.Red));
        brush.Solid(static pencil =>
        {
            pencil.Drum(0, -2, 17, 9, Tones.Iron);
            foreach (var x in (ReadOnlySpan<float>)[-9, 0, 9])
                pencil.Ball(x, -3 + (x == 0 ? 3 : 0), 2.6f, 2.6f, pencil.Lit(Tones.Lens));
        });
    }

    private static void Swollen(Brush brush)
    {
        brush.Glow(0, -34, 80, Light.Amber, .9f);
        brush.Glow(0, -34, 42, Light.Fire, 1);
        brush.Ring(0, 0, 44, 4, Light.Amber);
        for (var i = 0; i < 3; i++)
            brush.Bolt(new SKPoint(-14 + i * 14, -60), new SKPoint(-18 + i * 18, -8), 2.4f, 8, i + 3, Light.Amber);
    }

    private static void Piece(Pencil pencil, int kind)
    {
        switch (kind)
        {
            case 1:
                pencil.Hard(Tones.Blue, -10, -7, 7, -9, 10, 4, -6, 8);
                break;
            case 2:
                pencil.Hard(Tones.Iron, -11, 3, -3, -8, 9, -4, 6, 7);
                break;
            default:
                pencil.Box(0, 0, 14, 9, 3, Tones.Steel);
                pencil.Mark(Tones.Cyan, 2, -4, 0, 4, 0);
                break;
        }
    }

    /// <summary>A titan's iron fist, red-hot at the nose.</summary>
    private static void TitanBomb(Brush brush, float time)
    {
        brush.At(0, -22, () => Trail(brush, time, 24, Light.Red));
        brush.Solid(static pencil =>
        {
            pencil.Hard(Tones.Iron, -18, -40, -6, -26, -6, -12, -18, -22);
            pencil.Hard(Tones.Iron, 18, -40, 6, -26, 6, -12, 18, -22);
            pencil.Box(0, -33, 12, 12, 2, Tones.Steel);
            pencil.Part(Shapes.Soft(-16, -30, 16, -30, 18, -8, 8, 8, -8, 8, -18, -8), Tones.Crimson, () =>
            {
                pencil.Mark(Colour.Ink, 3, -20, -19, 20, -19);
                pencil.Mark(Tones.Gold.Base, 4, -20, -15, 20, -15);
            });
            pencil.Ball(0, -4, 6, 5, pencil.Lit(Tones.Amber));
        });
    }

    private static void FrostBomb(Brush brush, float time)
    {
        brush.At(0, -20, () => Trail(brush, time, 22, Light.Ice));
        brush.Solid(static pencil =>
        {
            pencil.Gem(-9, -14, 6, 22, Tones.Ice, -28);
            pencil.Gem(9, -14, 6, 22, Tones.Ice, 28);
            pencil.Gem(0, -16, 7, 28, Tones.Snow);
            pencil.Ball(0, -8, 15, 14, Tones.Ice);
            pencil.Box(0, -8, 32, 5, 2, Tones.Steel);
        });
        for (var i = 0; i < 4; i++)
            brush.Dot((Chance(i, 3) - .5f) * 34, -18 - 42 * Fraction(time + i * .27f), 1.8f, Colour.White);
    }

    /// <summary>Points to the right; the code that fires it rotates it.</summary>
    private static void Missile(Brush brush, float time)
    {
        var fire = .8f + .3f * Sin(time * Tau);
        brush.Glow(-22, 0, 24, Light.Gold, .9f);
        brush.Streak(new SKPoint(-14, 0), new SKPoint(-32 - 16 * fire, 0), 11, Light.Gold);
        brush.Solid(static pencil =>
        {
            pencil.Hard(Tones.Navy, -20, -10, -8, -4, -8, 4, -20, 10);
            pencil.Box(-2, 0, 30, 9, 3, Tones.Cloth);
            pencil.Soft(Tones.Crimson, 10, -5, 17, -4.4f, 25, 0, 17, 4.4f, 10, 5);
            pencil.Mark(Tones.Navy.Base, 3, -3, -4, -3, 4);
        });
    }

    /// <summary>A heavy blow: the ground rises in red, and a second ring follows the first.</summary>
    private static void TitanBlast(Brush brush, float time)
    {
        Explosions.Burst(brush, time, 44, Light.Red, new Tone(0x5a4046, 0x8a6a6a, 0x36262e), Tones.Basalt, 12);
        brush.Ring(0, 0, 116 * Ease(Part(time, .06f, .8f)), 8 * (1 - Part(time, .06f, .8f)), Light.Red);
        brush.Ring(0, 0, 84 * Ease(Part(time, .2f, .9f)), 5 * (1 - Part(time, .2f, .9f)), Light.Fire);
        for (var i = 0; i < 7; i++)
        {
            var place = Brush.Polar(0, 0, 52, i * Tau / 7);
            var height = 46 * Swell(Part(time, .05f + .02f * i, .55f));
            brush.Flame(place.X, place.Y * Brush.Slant, 12, height, 4, Light.Red, 1 - Part(time, .3f, .6f));
        }
    }

    private static void CloudBurst(Brush brush, float time)
    {
        brush.Flash(0, 0, time * 1.2f, 24, Light.Red);
        brush.Ring(0, 0, 40 * Ease(time), 4 * (1 - time), Light.Red);
    }

    /// <summary>Ice grows out of the ground in a ring, and cold air rolls away over it.</summary>
    private static void FrostBlast(Brush brush, float time)
    {
        var grown = Ease(time * 2.2f) * (1 - Part(time, .72f, 1));
        brush.Glow(0, -8, 112, Light.Ice, .9f * (1 - Part(time, .1f, .8f)));
        brush.Ring(0, 0, 112 * Ease(time * 1.2f), 7 * (1 - time), Light.Ice);
        brush.Cloud(Enumerable.Range(0, 14).Select(i =>
        {
            var place = Brush.Polar(0, 0, 100 * Ease(time * 1.1f), i * Tau / 14);
            return new Brush.Puff(place.X, place.Y * Brush.Slant - 4, 11 * (1 - time * .5f));
        }), Tones.Snow, .75f * (1 - Part(time, .35f, .8f)));
        if (grown > .05f)
            brush.Solid(pencil =>
            {
                for (var i = 0; i < 15; i++)
                {
                    var ring = i % 3;
                    var place = Brush.Polar(0, 0, 18 + 26 * ring, i * 2.4f);
                    pencil.Gem(place.X, place.Y * Brush.Slant, 6 * grown, (34 - 7 * ring) * grown, i % 2 == 0 ? Tones.Ice : Tones.Snow, Cos(i * 2.4f) * 26);
                }
            });
        brush.Flash(0, -10, .03f + time * 1.8f, 52, Light.Ice);
        brush.Sparks(time, 14, 3, 108, 60, 4, Light.Ice);
    }

    private static void StrikeBlast(Brush brush, float time)
    {
        Explosions.Burst(brush, time, 30, Light.Gold, new Tone(0x5d5868, 0x8d8797, 0x3d3947), Tones.Iron, 15);
        brush.Column(0, 22 * (1 - Part(time, 0, .5f)), 78 * Ease(time * 3), Light.Gold, 1 - Part(time, .1f, .5f));
    }

    private static void Dust(Brush brush, float time)
    {
        var tone = new Tone(0x9f8263, 0xcdb08c, 0x745a45);
        brush.Flash(0, -6, .05f + time * 1.7f, 34, Light.Amber);
        brush.Ring(0, 0, 82 * Ease(time * 1.2f), 5 * (1 - time), Light.Amber);
        brush.Cloud(Enumerable.Range(0, 12).Select(i =>
        {
            var place = Brush.Polar(0, 0, 26 + 50 * Ease(time), i * Tau / 12 + .2f * Chance(i));
            return new Brush.Puff(place.X, place.Y * Brush.Slant - 6 * time, (8 + 5 * Chance(i, 3)) * (1 - time * .5f));
        }), tone, .9f * (1 - Part(time, .45f, 1)));
        brush.Debris(time, 7, 5, 60, 34, 4, Tones.Basalt);
    }
}
