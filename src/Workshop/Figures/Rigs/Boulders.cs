using Quellmarch.Workshop.Drawing;
using SkiaSharp;

namespace Quellmarch.Workshop.Figures.Rigs;

/// <summary>A heap of rock with something growing on it. The phase chooses one of three heaps.</summary>
internal static class Boulders
{
    public static void Draw(Pencil pencil, Figure figure, Pose pose)
    {
        var heap = (int)MathF.Round(pose.Phase * 2);
        float side = heap == 1 ? -1 : 1, high = heap == 2 ? .6f : 1;
        pencil.Shadow(0, 66, 17);
        pencil.Stone(-34 * side, -20, 56, 44, figure.Main.Far);
        pencil.Stone(6 * side, -36 * high, 78, 74 * high, figure.Main);
        pencil.Stone(40 * side, -15, 46, 34, figure.Main);
        pencil.Stone(-16 * side, -11, 36, 25, figure.Main);
        pencil.Cable(new SKPoint(-20 * side, -58 * high), new SKPoint(0, -30 * high), new SKPoint(36 * side, -34 * high), 6, figure.Trim);
        for (var k = 0; k < 2 + heap % 2; k++)
            pencil.Hard(figure.Trim, (-14 + k * 15) * side, -62 * high, (-22 + k * 16) * side, -86 * high, (-2 + k * 15) * side, -66 * high);
    }
}
