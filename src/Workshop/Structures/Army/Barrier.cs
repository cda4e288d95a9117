using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;

namespace Quellmarch.Workshop.Structures.Army;

/// <summary>Closes a gap between two cliffs with whatever was at hand: ship plates in front of a heap of rock.</summary>
internal static class Barrier
{
    public static void Draw(Pencil pencil, Moment moment)
    {
        pencil.Shadow(0, 205, 34);
        foreach (var (x, y, width, height) in (ReadOnlySpan<(float, float, float, float)>)
            [(-150, -44, 96, 84), (148, -46, 104, 88), (-62, -58, 104, 100), (60, -54, 98, 96), (0, -76, 84, 70), (-108, -78, 66, 54), (108, -78, 70, 56)])
            pencil.Stone(x, y, width, height, Basalt);

        Lean(pencil, -126, -6, -9, 92, 96, Steel);
        Lean(pencil, 124, -6, 11, 96, 92, Steel);
        Lean(pencil, -36, 2, 5, 104, 108, Navy);
        Lean(pencil, 52, 4, -7, 84, 84, Iron);

        pencil.Limb(new SKPoint(-176, -30), new SKPoint(20, -52), 11, Iron);
        pencil.Limb(new SKPoint(-10, -34), new SKPoint(178, -48), 11, Iron);
        pencil.At(6, -44, -4, () =>
        {
            pencil.Part(Shapes.Box(0, 0, 84, 24, 4), Gold, () =>
            {
                for (var i = -3; i < 5; i++) pencil.Mark(Colour.Ink, 7, i * 15 - 8, 14, i * 15 + 6, -14);
            });
            pencil.Lamp(0, -20, 6, Buildings.Ember);
        });
        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)
            [(-184, 2, 44), (-84, 14, 38), (-8, 18, 30), (92, 16, 42), (182, 0, 46), (34, 24, 22), (-140, 20, 24)])
            pencil.Stone(x, y, size, size * .72f, Basalt);
    }

    /// <summary>A plate that stands on the ground and leans to one side, with its rivets.</summary>
    private static void Lean(Pencil pencil, float x, float y, float angle, float width, float height, Tone tone) => pencil.At(x, y, angle, () =>
    {
        pencil.Plate(0, -height / 2, width, height, 12, tone);
        pencil.Mark(Colour.Ink, 3, -width / 2 + 12, -height * .62f, width / 2 - 12, -height * .62f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            foreach (var up in (ReadOnlySpan<float>)[.16f, .84f])
                pencil.Mark(Colour.Ink, 5, side * (width / 2 - 13), -height * up, side * (width / 2 - 13) + 1, -height * up);
    });
}
