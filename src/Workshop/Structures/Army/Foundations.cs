using Quellmarch.Workshop.Drawing;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Structures.Army;

/// <summary>The army's foundations: round pads with clamps, and the crystals that it fights for.</summary>
internal static class Foundations
{
    public static void Pad(Pencil pencil, float radius, float height, Tone tone)
    {
        pencil.At(6, 7, 0, () => pencil.Shadow(0, radius * 1.08f, radius * .5f));
        pencil.Drum(0, 0, radius, height, tone);
    }

    /// <summary>Things in a circle. Call this for the ones behind the center, draw the center, then call it for the ones in front.</summary>
    public static void Around(int count, float radius, float y, bool front, Action<float, float> draw, float from = .6f)
    {
        for (var i = 0; i < count; i++)
        {
            var angle = i * Tau / count + from;
            if (Sin(angle) > 0 == front)
                draw(Cos(angle) * radius, y + Sin(angle) * radius * Solids.Slant);
        }
    }

    /// <summary>The round base of every tower. When empty, it shows a bright plus over its socket.</summary>
    public static void Holder(Pencil pencil, Side side, Moment moment, bool empty)
    {
        if (empty)
            pencil.Halo(0, -36, 46, side.Light, .4f);
        Pad(pencil, 56, 11, Steel);
        Around(4, 47, -12, false, Clamp, PI / 4);
        if (empty)
        {
            pencil.Part(Shapes.Oval(0, -11, 32, 32 * Solids.Slant), new Tone(0x20263a, 0x20263a, Colour.Ink));
            pencil.Ring(-11, 32, side.Light, 4);
            Plus(pencil, side.Light, moment);
        }
        Around(4, 47, -12, true, Clamp, PI / 4);

        void Clamp(float x, float y) => pencil.Box(x, y - 5, 17, 19, 4, side.Plate);
    }

    /// <summary>Something can be built here.</summary>
    public static void Plus(Pencil pencil, uint colour, Moment moment)
    {
        var up = -42 + moment.Sway * 2;
        pencil.Part(Shapes.Hard(-6, up - 17, 6, up - 17, 6, up - 6, 17, up - 6, 17, up + 6,
            6, up + 6, 6, up + 17, -6, up + 17, -6, up + 6, -17, up + 6, -17, up - 6, -6, up - 6),
            pencil.Lit(colour) with { Light = Colour.Mix(colour, Colour.White, .4f), Dark = colour });
    }

    /// <summary>The ground under the crystals until someone builds there: 0 small, 1 normal, 2 large.</summary>
    public static void Bed(Pencil pencil, int size)
    {
        var radius = 66 + 16 * size;
        Pad(pencil, radius, 8, Steel);
        Around(5 + size, radius * .84f, -8, false, Stone);
        pencil.Ring(-8, radius * .66f, Side.Nobody.Light, 3);
        Around(5 + size, radius * .84f, -8, true, Stone);

        void Stone(float x, float y) => pencil.Boulder(x, y, 9, Basalt, (int)(x + 90) % 7);
    }

    /// <summary>The crystals for a refinery. When used up, they are gray stumps.</summary>
    public static void Crystals(Pencil pencil, int size, bool depleted)
    {
        ReadOnlySpan<float> all =
        [
            -32, -4, 10, 40, -36, 32, -6, 10, 36, 35, -17, -2, 12, 62, -12, 19, 0, 12, 56, 13, 1, 6, 15, 82, 0, -24, 10, 8, 26, -34, 25, 11, 8, 24, 32
        ];
        var grow = .62f + .25f * size;
        pencil.At(4, 4, 0, () => pencil.Shadow(0, 56 * grow, 20 * grow, .26f));
        if (!depleted)
            pencil.Halo(0, -32 * grow, 62 * grow, Cyan, .5f);
        var tone = depleted ? new Tone(0x7d8398, 0xb4bac8, 0x565b70) : new Tone(0x6feaff, 0xf0ffff, 0x2fa4cc);
        for (var i = 0; i < all.Length; i += 5)
            pencil.Gem(all[i] * grow, all[i + 1] * grow, all[i + 2] * grow, all[i + 3] * grow * (depleted ? .42f : 1), tone, all[i + 4]);
        for (var i = -1; i < 2; i++)
            pencil.Boulder((i * 42 - 2) * grow, 13 * grow, 10 * grow, Basalt, i + 4);
    }
}
