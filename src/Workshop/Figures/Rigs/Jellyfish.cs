using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;

namespace Quellmarch.Workshop.Figures.Rigs;

/// <summary>A small hovering bell with threads that opens and closes. When dead, it lies flat.</summary>
internal static class Jellyfish
{
    public static void Draw(Pencil pencil, Figure figure, Pose pose)
    {
        float fall = pose.Fall, beat = pose.Breath + pose.Go * Sin(pose.Phase * Tau), height = -(118 + 5 * beat) * (1 - fall) - 10;
        float wide = 30 + 4 * beat + 8 * fall, high = (30 - 5 * beat) * (1 - .55f * fall);
        pencil.Shadow(0, 22, 7, .2f);
        for (var k = 0; k < 5; k++)
        {
            float x = (k - 2) * wide * .36f, sway = Sin(k * 1.9f + pose.Phase * Tau + beat) * 7 - pose.Hurt * 10;
            var length = (k % 2 == 0 ? 46 : 34) * (1 - .75f * fall);
            pencil.Cable(new SKPoint(x, height), new SKPoint(x + sway, height + length * .5f), new SKPoint(x - sway, height + length), 4,
                k % 2 == 0 ? figure.Trim : figure.Trim.Far);
        }
        pencil.Soft(figure.Main, -wide, height + 4, -wide * .8f, height - high * .8f, 0, height - high * 1.25f,
            wide * .8f, height - high * .8f, wide, height + 4, 0, height + 9);
        for (var k = 0; k < 3; k++)
            pencil.Ball((k - 1) * wide * .42f, height - high * (k == 1 ? .62f : .36f), 4.5f, 3.6f, pencil.Lit(figure.Glow));
        pencil.Glow(0, height - high * .4f, 44, figure.Glow, .22f * (1 - fall));
    }
}
