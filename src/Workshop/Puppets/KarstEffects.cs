using Quellmarch.Workshop.Drawing;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Puppets;

/// <summary>Effects around Karst and his portal. Each is a figure that the game shows for a while.</summary>
internal static class KarstEffects
{
    private const float Second = 24;
    private const uint Cold = 0x7fcaff, Warm = 0xffb84a;

    /// <summary>A ring of fire while he rages. Behind him it is invisible.</summary>
    public static readonly Puppet Rage = new Puppet("karst_rage",
        [new("fire", 116, 116, Karst.Fire)],
        [new("Rage", 24, 1 / Second, Burn) { Loops = true }]).OnHisSheet();

    public static readonly Puppet Death = new Puppet("karst_death",
        [
            new("drop", 64, 64, Drop), new("flare", 240, 240, Karst.Flare), new("cold_flare", 240, 240, static pencil => pencil.Glow(0, 0, 118, Cold, 1)),
            new("shard", 40, 40, static pencil => pencil.Stone(0, 0, 30, 28, Slate)), new("wave", 300, 300, Wave)
        ],
        [new("Boss_death_effect", 96, 1 / Second, GoHome), new("Portal_death_effect", 40, 1 / Second, Burst)]).OnHisSheet();

    /// <summary>Whoever enters the portal is wrapped in its light.</summary>
    public static readonly Puppet Wrap = new Puppet("karst_wrap",
        [new("wave", 300, 300, Wave), new("cold_flare", 240, 240, static pencil => pencil.Glow(0, 0, 118, Cold, 1)), new("star", 40, 40, Star)],
        [new("effect_run", 26, 1 / Second, Wind)]).OnHisSheet();

    private static IEnumerable<Placement> Burn(float t)
    {
        for (var i = 0; i < 26; i++)
        {
            float turn = -PI / 2 + (i + .5f) * Tau / 26, x = Cos(turn) * 190, y = Sin(turn) * 66 + 8;
            if (y > 0 || Abs(x) > 110)
                yield return Cut.Put("fire", x, y - 16, 5 * Sin(t * Tau + i), size: .5f + .1f * Sin(i * 2), high: 1.35f + .3f * Sin(t * Tau * 2 + i * 2.3f));
        }
    }

    /// <summary>The planets' warmth leaves his chest, drop by drop, and goes home.</summary>
    private static IEnumerable<Placement> GoHome(float t)
    {
        yield return Cut.Put("flare", 0, -56, size: .5f + .6f * Cut.Keys(t, (0, 0), (.06f, 1.4f), (.3f, .7f), (.9f, .2f)), alpha: 1 - Cut.Phase(t, .6f, 1));
        for (var i = 0; i < 18; i++)
        {
            var way = (t - i * .035f) / .4f;
            if (way is <= 0 or >= 1)
                continue;
            var rise = way * way * (1.6f - .6f * way);
            yield return Cut.Put("drop", (i * 5 % 9 - 4) * (8 + 24 * way) + 12 * Sin(way * 7 + i), -60 - 330 * rise, size: .6f + i * 7 % 4 * .12f,
                alpha: Math.Min(1, 6 * (1 - way)));
        }
    }

    private static IEnumerable<Placement> Burst(float t)
    {
        var spread = 1 - (1 - t) * (1 - t);
        yield return Cut.Put("wave", 0, 0, size: .3f + 1.2f * spread, high: .4f, alpha: 1 - t);
        yield return Cut.Put("cold_flare", 0, -20, size: Cut.Keys(t, (0, .4f), (.12f, 1.8f), (.7f, .6f)), alpha: 1 - Cut.Phase(t, .25f, .9f));
        for (var i = 0; i < 16; i++)
        {
            var turn = i * Tau / 16 + .2f;
            var height = (90 + i * 37 % 110) * 4 * t * (1 - t);
            yield return Cut.Put("shard", Cos(turn) * (60 + 150 * t), Sin(turn) * (22 + 56 * t) - height, i * 50 + 420 * t, size: .6f + i % 3 * .3f,
                alpha: 1 - Cut.Phase(t, .85f, 1));
        }
    }

    private static IEnumerable<Placement> Wind(float t)
    {
        for (var i = 0; i < 4; i++)
        {
            var way = Math.Clamp(t * 1.5f - i * .14f, 0, 1);
            if (way is > 0 and < 1)
                yield return Cut.Put("wave", 0, 34 - i * 24, size: .5f * (1 - way) + .06f, high: .4f, alpha: Sin(way * PI));
        }
        yield return Cut.Put("cold_flare", 0, 0, size: Cut.Keys(t, (0, .1f), (.6f, .6f), (.72f, .9f), (1, .1f)), alpha: Sin(t * PI));
        for (var i = 0; i < 8; i++)
        {
            float turn = i * Tau / 8 + t * 7, far = 74 * (1 - Cut.Phase(t, 0, .75f)) + 4;
            yield return Cut.Put("star", Cos(turn) * far, Sin(turn) * far * .5f - 10 + 30 * (1 - t), turn * 57, alpha: Sin(t * PI));
        }
    }

    private static void Drop(Pencil pencil)
    {
        pencil.Halo(0, 0, 30, Warm, .9f);
        pencil.Ball(0, 0, 15, 15, Karst.Honey);
        pencil.Inlay(Shapes.Oval(-5, -5, 4, 4), Cut.Flat(Colour.White));
    }

    private static void Wave(Pencil pencil)
    {
        if (pencil.Inking)
            return;
        using SkiaSharp.SKPaint wide = Colour.Line(Cold, 16, .55f), thin = Colour.Line(Colour.White, 6, .9f);
        pencil.Canvas.DrawCircle(0, 0, 136, wide);
        pencil.Canvas.DrawCircle(0, 0, 136, thin);
    }

    private static void Star(Pencil pencil)
    {
        pencil.Glow(0, 0, 18, Cold, .9f);
        pencil.Inlay(Shapes.Star(0, 0, 9, 4, .35f), Cut.Flat(Colour.White));
    }
}
