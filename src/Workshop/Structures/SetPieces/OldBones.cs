using Quellmarch.Workshop.Drawing;
using static Quellmarch.Workshop.Drawing.Tones;
using static Quellmarch.Workshop.Structures.Motions;

namespace Quellmarch.Workshop.Structures.SetPieces;

/// <summary>The rest of something very large: ribs that lean over the road, and the bones of its tail in the snow.</summary>
internal static class OldBones
{
    private static readonly Tone old = new(0xe2d6ba, 0xfffbee, 0x9c8a72);

    public static IReadOnlyList<Structure> All { get; } =
    [
        new("old_rib_high", static (pencil, _) => Rib(pencil, 1)) { Size = 2, Reach = 330, Motions = [Still()] },
        new("old_rib_low", static (pencil, _) => Rib(pencil, .72f)) { Size = 2, Reach = 330, Motions = [Still()] },
        new("old_rib_broken", static (pencil, _) => Stump(pencil)) { Size = 2, Reach = 200, Motions = [Still()] },
        new("old_tail", static (pencil, _) => Tail(pencil)) { Size = 2, Reach = 330, Motions = [Still()] },
        new("great_tooth", Tooth) { Size = 2, Reach = 50, Motions = [Loop(drawings: 12, hold: 2)] },
        new("wolf_den", Den) { Size = 1.6f, Reach = 140, Motions = [Loop("idle", 10, 5)] }
    ];

    /// <summary>It rises on the left and bends to the right.</summary>
    private static void Rib(Pencil pencil, float high)
    {
        pencil.Shadow(6, 40, 12);
        pencil.Part(Shapes.Soft(-16, 6, -22, -60 * high, -10, -130 * high, 22, -190 * high, 74, -236 * high, 80, -232 * high, 46, -186 * high, 18, -126 * high,
            8, -60 * high, 14, 6), old, () =>
        {
            pencil.Mark(old.Dark, 3, -8, -30 * high, -10, -90 * high, 2, -140 * high);
            pencil.Mark(old.Dark, 2.5f, 10, -150 * high, 24, -176 * high);
        });
        Drift(pencil);
    }

    private static void Stump(Pencil pencil)
    {
        pencil.Shadow(4, 36, 12);
        pencil.Part(Shapes.Hard(-16, 6, -21, -50, -14, -78, -4, -62, 4, -84, 12, -58, 14, 6), old, () => pencil.Mark(old.Dark, 3, -8, -20, -9, -54));
        pencil.Part(Shapes.Soft(30, 8, 38, -6, 84, -14, 118, -8, 120, 0, 84, 2, 44, 14), old);
        Drift(pencil);
    }

    private static void Tail(Pencil pencil)
    {
        for (var i = 7; i >= 0; i--)
        {
            float size = 1.25f - i * .12f, x = 104 - i * 32, y = 6 * MathF.Sin(i * .9f) - i * 3;
            pencil.At(x, y, -8 + 5 * MathF.Sin(i), () =>
            {
                pencil.Shadow(2, 24 * size, 9 * size);
                pencil.Hard(old.Far, -9 * size, -14 * size, 0, -34 * size, 9 * size, -14 * size);
                pencil.Part(Shapes.Soft(-16 * size, -14 * size, 0, -20 * size, 16 * size, -14 * size, 18 * size, 4 * size,
                    0, 9 * size, -18 * size, 4 * size), old, () => pencil.Mark(old.Dark, 2.5f, -9 * size, -1, 9 * size, -1));
            });
        }
        pencil.Soft(Snow, 84, 12, 100, 2, 124, 6, 140, 14, 110, 20);
    }

    /// <summary>As long as a man, and turning in the air.</summary>
    private static void Tooth(Pencil pencil, Moment moment) => pencil.At(0, 0, moment.Time * 360, () =>
        pencil.Part(Shapes.Soft(-13, 26, -15, 8, -9, -14, 5, -36, 9, -34, 13, -10, 14, 10, 12, 26, 0, 30), old, () =>
        {
            pencil.Mark(old.Dark, 2.5f, -14, 12, 0, 16, 14, 12);
            pencil.Mark(old.Dark, 2, 3, 8, 5, -18);
        }));

    /// <summary>A hole in the snow, with someone at home.</summary>
    private static void Den(Pencil pencil, Moment moment)
    {
        pencil.Shadow(0, 66, 20);
        pencil.Part(Shapes.Soft(-62, 10, -56, -24, -30, -50, 6, -56, 40, -44, 60, -16, 62, 10, 0, 18), Pelt);
        pencil.Part(Shapes.Soft(-58, -22, -30, -50, 6, -56, 40, -44, 58, -18, 30, -30, 4, -36, -28, -32), Snow);
        pencil.Part(Shapes.Soft(-34, 10, -32, -16, -12, -30, 14, -30, 32, -14, 34, 10, 0, 15), new Tone(0x1c1a2c, 0x2c2a44, 0x100e1a), () =>
        {
            if (moment.Time is > .4f and < .5f) return; // they blink
            foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-14, -10), (-5, -10), (10, -3), (18, -3)]) pencil.Ball(x, y, 2.6f, 2, pencil.Lit(0xffd34d));
        });
        pencil.Part(Shapes.Soft(-54, 12, -40, 4, -24, 12, -34, 18), old);
        pencil.Hard(old, 38, 14, 42, -12, 49, 14);
    }

    private static void Drift(Pencil pencil) => pencil.Soft(Snow, -40, 10, -22, -6, -4, 0, 12, -8, 40, 10, 20, 17, -20, 17);
}
