using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;

namespace Quellmarch.Workshop.Structures.Army;

/// <summary>Where new squads rise from underground: a landing deck with a hatch.</summary>
internal static class Platform
{
    public static void Draw(Pencil pencil, Moment moment)
    {
        pencil.At(5, 6, 0, () => pencil.Shadow(0, 84, 37));
        pencil.Part(Shapes.Rounded(10, -80, 0, -56, -32, 56, -32, 80, 0, 56, 34, -56, 34), Iron);
        pencil.Part(Shapes.Rounded(8, -74, -6, -52, -35, 52, -35, 74, -6, 52, 24, -52, 24), Steel, () =>
        {
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                pencil.Mark(0xd8a13a, 5, side * 66, -6, side * 50, 15);
        });
        pencil.Part(Shapes.Hard(-42, -6, -30, -26, 30, -26, 42, -6, 30, 14, -30, 14), new Tone(0x20283c, 0x20283c, Colour.Ink), () =>
        {
            pencil.Glow(0, -4, 44, Amber, .8f * moment.Open);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                var away = side * 44 * moment.Open;
                using var leaf = Shapes.Hard(away, -30, side * 46 + away, -30, side * 46 + away, 18, away, 18);
                using SKPaint plate = Colour.Fill(side < 0 ? Blue.Base : Colour.Mix(Blue.Base, Blue.Dark, .45f)), edge = Colour.Line(Colour.Ink, 3);
                pencil.Canvas.DrawPath(leaf, plate);
                pencil.Canvas.DrawPath(leaf, edge);
                pencil.Mark(Blue.Light, 3, side * 10 + away, -18, side * 24 + away, -18);
            }
        });
        for (var i = -1; i < 2; i += 2)
        {
            pencil.Lamp(i * 60, -20, 5, moment.Sway > 0 ? Cyan : 0x3f7f9cu);
            pencil.Lamp(i * 60, 10, 5, moment.Sway > 0 ? 0x3f7f9cu : Cyan);
        }
    }
}
