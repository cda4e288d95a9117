using System.Diagnostics.CodeAnalysis;
using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;

namespace Quellmarch.Workshop.Ground;

/// <summary>Snowfields between cliffs of ice. <see cref="FrostLooks"/> says what else is there.</summary>
internal sealed class FrostLandscape : Landscape
{
    private const float NarrowestTrack = 40; // no sled uses a footpath

    private IReadOnlyDictionary<string, Decoration>? own;

    [SetsRequiredMembers]
    public FrostLandscape()
    {
        Floor = new Tone(0xc4d6e8, 0xdeebf6, 0xaec6de);
        Road = new Tone(0xb4c9de, 0xc2d4e6, 0x86a3c2);
        Wall = FrostDecorations.Rock;
        High = new Tone(0x6c8cb0, 0x86a4c4, 0x557399);
        Edge = 0xffffff;
        Rock = new Rock(52, .18f, .1f, 0, 0xf2f8ff, 12);
        HangingWalls = true;
        Ragged = 4;
        Fringe = ["pine", "icerock", "pine", "shard", "pine", "icerock"];
        Scatter = [("fleck", 60)];
        Soft = true;
    }

    public Tone Ice { get; init; } = FrostDecorations.Glass;

    public Tone Needle { get; init; } = FrostDecorations.Needle;

    /// <summary>Patterns that wind, water or machines have drawn in the snow.</summary>
    public Action<SKCanvas, Land, Rough, Tone> Soil { get; init; } = Snows.Drifts;

    public override Decoration Kind(string name) =>
        (own ??= FrostDecorations.In(Wall, Ice, Needle)).TryGetValue(name, out var kind) ? kind
            : name == "stone" ? new Decoration((pencil, seed) => pencil.Boulder(0, 3, 7 + seed % 5, Wall, seed, .44f)) : base.Kind(name);

    public override void PaintFloor(SKCanvas canvas, Land land, Rough rough)
    {
        Patches(canvas, land, rough, Floor.Light, Floor.Dark, 30, .4f);
        Soil(canvas, land, rough, Floor);
    }

    public override void PaintHighGround(SKCanvas canvas, Land land, Rough rough) => Snows.Drifts(canvas, land, rough, High);

    /// <summary>Two runners have pressed the snow down and pushed it up beside them.</summary>
    public override void PaintLane(SKCanvas canvas, SKPath way, float width, SKPath taken)
    {
        if (width < NarrowestTrack)
            return;
        const float step = 6;
        using SKPaint groove = Colour.Line(Colour.Mix(Road.Dark, Road.Base, .25f), 4, .9f), bank = Colour.Line(Colour.Mix(Road.Light, Colour.White, .6f), 2.4f);
        foreach (var side in (ReadOnlySpan<float>)[-.19f, .17f])
            foreach (var (paint, aside) in (ReadOnlySpan<(SKPaint, float)>)[(groove, 0), (bank, 3.4f)])
                Along(way, width * side + aside, step, (at, to) =>
                {
                    // Here and there the wind has filled the track again.
                    if (Sin(at.X * .021f + side * 9) + Sin(at.Y * .034f + at.X * .007f) < 1.25f)
                        canvas.DrawLine(at.X - to.X * step * .55f, at.Y - to.Y * step * .55f, at.X + to.X * step * .55f, at.Y + to.Y * step * .55f, paint);
                }, taken);
    }
}
