using System.Diagnostics.CodeAnalysis;
using Quellmarch.Workshop.Drawing;
using SkiaSharp;

namespace Quellmarch.Workshop.Ground;

/// <summary>Brown earth between walls of dark rock.</summary>
internal sealed class EarthLandscape : Landscape
{
    private const float NarrowestTrack = 40; // no vehicle takes a footpath

    [SetsRequiredMembers]
    public EarthLandscape()
    {
        Floor = new Tone(0x8a6b4f, 0x947556, 0x7f6148);
        Road = new Tone(0xa98a66, 0xb79871, 0x6d523d);
        Wall = EarthDecorations.Rock;
        High = new Tone(0x5c4a4c, 0x75605e, 0x4b3c42);
        Edge = 0xb39c92;
        Fringe = ["rock", "rock", "shrub", "rocks", "rock", "deadtree"];
        Scatter = [("pebble", 160), ("grass", 10), ("stone", 9)];
        Ragged = 5;
        Growth = new Growth("grass", 0x6f7040, 7);
        Clouds = 5;
    }

    public override void PaintFloor(SKCanvas canvas, Land land, Rough rough) => Patches(canvas, land, rough, Floor.Light, Floor.Dark, 60, .27f);

    public override void PaintLane(SKCanvas canvas, SKPath way, float width, SKPath taken)
    {
        if (width < NarrowestTrack)
            return;
        const float half = 5, slant = 1.4f;
        using var tread = Colour.Line(0x7c5f42, 2.2f, .34f);
        foreach (var side in (ReadOnlySpan<float>)[-.2f, .2f])
            Along(way, width * side, 6.5f, (at, to) =>
            {
                float x = to.Y * half + to.X * slant, y = to.Y * slant - to.X * half;
                canvas.DrawLine(at.X - x, at.Y - y, at.X + x, at.Y + y, tread);
            }, taken);
    }

    public override void BuildWall(SKCanvas canvas, SKPoint left, SKPoint right, float height, int number, Tone tone)
    {
        float width = right.X - left.X, peak = left.X + width * (number % 2 == 0 ? .3f : .6f);
        Pencil.Draw(canvas, pencil =>
        {
            pencil.Part(Shapes.Rounded(11, left.X - 4, left.Y + 2, left.X - 3, left.Y - height * .84f, peak, (left.Y + right.Y) / 2 - height * 1.08f,
                right.X + 3, right.Y - height * .86f, right.X + 4, right.Y + 2), tone, () =>
            {
                pencil.Mark(tone.Dark, 2, peak + 3, left.Y - height, peak + 7,
                    (left.Y + right.Y) / 2 - height * .6f, peak + 2, (left.Y + right.Y) / 2 - height * .4f);
                if (number % 2 == 0)
                    pencil.Mark(Colour.Ink, 2, left.X + width * .66f, right.Y - height * .62f, left.X + width * .58f, right.Y - height * .34f);
            });
            if (number % 3 == 1)
                pencil.Boulder(left.X + width * .3f, left.Y + 7, 8 + number % 5, tone, number);
        });
    }
}
