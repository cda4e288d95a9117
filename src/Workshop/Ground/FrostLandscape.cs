using System.Diagnostics.CodeAnalysis;
using Quellmarch.Workshop.Drawing;
using SkiaSharp;

namespace Quellmarch.Workshop.Ground;

/// <summary>Snowfields between cliffs of ice.</summary>
internal sealed class FrostLandscape : Landscape
{
    [SetsRequiredMembers]
    public FrostLandscape()
    {
        Floor = new Tone(0xc4d6e8, 0xd6e5f2, 0xb4c9df);
        Road = new Tone(0xa9bfd6, 0xb7cbdf, 0x8aa5c2);
        Wall = new Tone(0x7fa9d0, 0xc8e6fa, 0x4d78a6);
        High = new Tone(0x6c8cb0, 0x86a4c4, 0x557399);
        Edge = 0xffffff;
        WallWidth = 56;
        HangingWalls = true;
        Fringe = ["pine", "icerock", "pine", "shard", "pine", "icerock"];
        Scatter = [("drift", 50), ("fleck", 90)];
    }

    public override void PaintFloor(SKCanvas canvas, Land land, Rough rough) => Patches(canvas, land, rough, Floor.Light, Floor.Dark, 60, .43f);

    public override void PaintLane(SKCanvas canvas, SKPath way, float width, SKPath taken)
    {
        using var step = Colour.Fill(0x8aa5c2, .6f);
        foreach (var side in (ReadOnlySpan<float>)[-.22f, .22f])
            Along(way, width * side, 22, (at, _) => canvas.DrawOval(at.X, at.Y, 5, 3, step), taken);
    }

    public override void BuildWall(SKCanvas canvas, SKPoint left, SKPoint right, float height, int number, Tone tone)
    {
        float width = right.X - left.X, peak = left.X + width * (number % 2 == 0 ? .35f : .6f), middle = (left.Y + right.Y) / 2;
        Pencil.Draw(canvas, pencil => pencil.Part(Shapes.Rounded(5, left.X - 3, left.Y + 2, left.X - 3, left.Y - height * .8f, peak, middle - height * 1.12f,
            right.X + 3, right.Y - height * .82f, right.X + 3, right.Y + 2), tone, () =>
        {
            pencil.Mark(0xf0fbff, 3, left.X + width * .3f, left.Y - height * .5f, left.X + width * .5f, left.Y - height * .2f);
            using SKPath shade = Cap(3), snow = Cap(0);
            using SKPaint blue = Colour.Fill(tone.Dark, .4f), white = Colour.Fill(0xf6fbff);
            canvas.DrawPath(shade, blue);
            canvas.DrawPath(snow, white);
        }));

        SKPath Cap(float down) =>
            Shapes.Rounded(6, left.X - 9, left.Y - height * 1.4f, right.X + 9, right.Y - height * 1.4f, right.X + 9, right.Y - height * .68f + down,
            left.X + width * .72f, middle - height * .78f + down, left.X + width * .5f, middle - height * .6f + down,
            left.X + width * .26f, middle - height * .78f + down, left.X - 9, left.Y - height * .62f + down);
    }
}
