using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Structures.Enemies;

/// <summary>A jailer that grew on the spot, all mouth. Two claws of horn at the ends of its arms hold one guardian each.</summary>
internal static class Prison
{
    private const uint Slime = 0x9bf05a;
    private static readonly Tone horn = new(0xb583ea, 0xf0dcff, 0x7a49b0), throat = new(0x2a1038, 0x2a1038, 0x1c0a26);

    /// <summary>Where the prisoners' feet are. The game puts them there when they are free.</summary>
    private static readonly SKPoint right = new(120, 60), left = new(-118, 92);

    public static Structure Structure { get; } = new("fellwright_prison", Whole)
    {
        Alive = true, Rubble = Purple, Foot = 92, Height = 150, Reach = 235, Layers = [Gaoler, Prisoners, Claws],
        Motions =
        [
            Motions.Loop("idle", 8, 4),
            new("scream", 10, 3, ClipWrap.Once, static time => new Moment { Act = Min(1, Sin(time * PI) * 1.5f), Time = time }),
            .. Motions.Death()
        ]
    };

    private static void Whole(Pencil pencil, Moment moment)
    {
        Gaoler(pencil, moment);
        Claws(pencil, moment);
    }

    private static void Gaoler(Pencil pencil, Moment moment)
    {
        float breath = moment.Sway * 2, gape = moment.Act, shake = Sin(moment.Time * Tau * 5) * 3 * gape;
        pencil.At(6, 4, 0, () => pencil.Shadow(0, 84, 32));
        foreach (var cage in (ReadOnlySpan<SKPoint>)[right, left])
        {
            pencil.At(cage.X, cage.Y, 0, () => pencil.Shadow(0, 44, 17));
            var side = Sign(cage.X);
            pencil.Cable(new SKPoint(side * 40, -46), new SKPoint(side * 118, -74 + breath), new SKPoint(cage.X + side * 26, cage.Y - 4), 21, Plum);
            pencil.Part(new Rough(3).Blob(cage.X, cage.Y, 38, 15, 11, .06f), Purple);
            pencil.Ball(cage.X, cage.Y - 2, 26, 8, throat);
            foreach (var rib in (ReadOnlySpan<int>)[-1, 0, 1]) // behind the prisoner
                pencil.Cable(new SKPoint(cage.X + rib * 15, cage.Y - 9), new SKPoint(cage.X + rib * 34, cage.Y - 74),
                    new SKPoint(cage.X, cage.Y - 98), 6, horn.Far);
        }
        pencil.Halo(0, -76, 74, Slime, .3f + .3f * gape);
        for (var i = 0; i < 4; i++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                pencil.Part(Shapes.Rounded(4, side * (46 - i * 10), -52 - i * 24, side * (76 - i * 13 + breath), -88 - i * 25,
                    side * (34 - i * 10), -78 - i * 22), horn);
        pencil.Part(new Rough(8).Blob(0, -10, 72, 27, 12, .06f), Plum);
        pencil.At(shake, 0, 0, () =>
        {
            pencil.Part(Shapes.Soft(-62, 4, -70 - breath, -60, -46, -128 - gape * 8, 0, -152 - gape * 12, 46, -128 - gape * 8,
                70 + breath, -60, 62, 4, 0, 14), Purple, () =>
            {
                pencil.Mark(Plum.Base, 4, -46, -20, -56, -50);
                pencil.Mark(Plum.Base, 4, 48, -14, 58, -46);
            });
            Mouth(pencil, gape, breath);
            foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(-26, -104, 13), (24, -106, 14), (-1, -126, 9)])
                Eye(pencil, x, y - gape * 8, size, gape);
        });
    }

    private static void Mouth(Pencil pencil, float gape, float breath)
    {
        float low = -22 + gape * 12, high = -66 - gape * 22 - breath;
        pencil.Part(Shapes.Soft(-52, -48, -40, high, 0, high - 8, 40, high, 52, -48, 36, low, 0, low + 8, -36, low), throat, () =>
        {
            using var tongue = Shapes.Soft(-22, low + 6, -16, low - 18 - gape * 12, 4, low - 22 - gape * 20, 22, low - 14, 24, low + 6);
            using var flesh = Colour.Fill(Flesh.Base);
            pencil.Canvas.DrawPath(tongue, flesh);
            pencil.Glow(0, -48, 40, Slime, .25f + .4f * gape);
        });
        for (var tooth = -2; tooth < 3; tooth++)
        {
            float x = tooth * 15, bow = Abs(tooth) * 4;
            pencil.Hard(Bone, x - 7, high + 4 + bow, x + 7, high + 4 + bow, x + 1, high + 21 + bow);
            if (tooth < 2) pencil.Hard(Bone, x + 2, low - 1 - bow * .6f, x + 14, low - 1 - bow * .6f, x + 8, low - 15 - bow);
        }
    }

    /// <summary>Half asleep, until it hurts.</summary>
    private static void Eye(Pencil pencil, float x, float y, float size, float awake)
    {
        pencil.Ball(x, y, size, size, pencil.Lit(Slime));
        pencil.Ball(x + 2, y + 2, size * (.42f - .2f * awake), size * (.55f - .25f * awake), throat);
        if (awake < .3f) pencil.Part(Shapes.Soft(x - size * 1.2f, y + 1, x - size, y - size * 1.3f, x + size, y - size * 1.3f, x + size * 1.2f, y + 1), Purple);
    }

    private static void Prisoners(Pencil pencil, Moment moment)
    {
        Guardian(pencil, right, moment, -1);
        Guardian(pencil, left, moment, 1);
    }

    /// <summary>A master of the blade without his blade. He looks at the other one. When it shakes them, he holds on to the ribs.</summary>
    private static void Guardian(Pencil pencil, SKPoint feet, Moment moment, int looks)
    {
        var (shaken, breath) = (moment.Act, moment.Sway * 1.2f);
        pencil.Canvas.Save();
        pencil.Canvas.Translate(feet.X + Sin(moment.Time * Tau * 4) * 4 * shaken, feet.Y - 4);
        pencil.Canvas.Scale(looks * .86f, .86f);
        pencil.Soft(Cloth, -2, -58, -17, -56, -22, -20, -20, -3, -6, -5, 0, -24);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            pencil.Limb(new SKPoint(side * 6, -24), new SKPoint(side * 7, -7), 10, Blue);
            pencil.Box(side * 7 + 2, -4, 14, 8, 3, Cloth);
        }
        pencil.Box(0, -41 + breath, 28, 34, 10, Blue);
        pencil.Box(3, -44 + breath, 15, 14, 5, Cloth);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            pencil.Cable(new SKPoint(side * 13, -50 + breath), new SKPoint(side * 25, -42), new SKPoint(side * (17 + 6 * shaken), -30 - 36 * shaken), 8, Blue);
        pencil.At(2, -70 + breath, shaken * 8, () =>
        {
            pencil.Hard(Cloth, -6, -10, -26, -26, -22, -6, -10, 4);
            pencil.Ball(0, 0, 16, 16, Blue);
            pencil.Box(8, 1, 15, 9, 4, pencil.Lit(Amber));
        });
        pencil.Canvas.Restore();
    }

    private static void Claws(Pencil pencil, Moment moment)
    {
        foreach (var cage in (ReadOnlySpan<SKPoint>)[right, left])
        {
            foreach (var rib in (ReadOnlySpan<int>)[-2, -1, 1, 2])
                pencil.Cable(new SKPoint(cage.X + rib * 15, cage.Y + 8 - Abs(rib) * 4), new SKPoint(cage.X + rib * 25, cage.Y - 62),
                    new SKPoint(cage.X + rib * 3, cage.Y - 104), 7, horn);
            pencil.Ball(cage.X, cage.Y - 104, 12, 9, Plum);
            pencil.Lamp(cage.X, cage.Y - 106, 5 + moment.Sway * .6f, Slime);
        }
    }
}
