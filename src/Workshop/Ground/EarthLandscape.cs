using System.Diagnostics.CodeAnalysis;
using Quellmarch.Workshop.Drawing;
using SkiaSharp;

namespace Quellmarch.Workshop.Ground;

/// <summary>Open ground between cliffs. <see cref="EarthLooks"/> says what it is made of.</summary>
internal sealed class EarthLandscape : Landscape
{
    private const float NarrowestTrack = 40; // no vehicle uses a footpath

    private IReadOnlyDictionary<string, Decoration>? own;

    [SetsRequiredMembers]
    public EarthLandscape()
    {
        Floor = EarthDecorations.Soil;
        Road = new Tone(0xcbb08a, 0xd8bf99, 0x8f7252);
        Wall = EarthDecorations.Rock;
        High = new Tone(0x5c4a4c, 0x75605e, 0x4b3c42);
        Edge = 0xd9c4ae;
        Rock = new Rock(46, .16f, .12f, 0, 0x7d6a6c);
        Fringe = ["rock", "rock", "shrub", "rocks", "rock", "deadtree"];
        Scatter = [("pebble", 160), ("grass", 10), ("stone", 9)];
        Ragged = 5;
        Growth = new Growth("grass", 0x8f9258, 7);
        Clouds = 5;
    }

    /// <summary>Leaves, grass and moss.</summary>
    public Tone Leaf { get; init; } = EarthDecorations.Leaf;

    /// <summary>Things that only this land has, or that look different here.</summary>
    public IReadOnlyDictionary<string, Decoration> Special { get; init; } = new Dictionary<string, Decoration>();

    /// <summary>Patterns that wind, water or animals have drawn on the floor.</summary>
    public Action<SKCanvas, Land, Rough, Tone>? Soil { get; init; }

    public override Decoration Kind(string name) => Special.TryGetValue(name, out var special) ? special
        : (own ??= EarthDecorations.In(Wall, Floor, Leaf)).TryGetValue(name, out var kind) ? kind : base.Kind(name);

    public override void PaintFloor(SKCanvas canvas, Land land, Rough rough)
    {
        Patches(canvas, land, rough, Floor.Light, Floor.Dark, 60, .27f);
        Soil?.Invoke(canvas, land, rough, Floor);
    }

    public override void PaintHighGround(SKCanvas canvas, Land land, Rough rough) => Soil?.Invoke(canvas, land, rough, High);

    public override void PaintLane(SKCanvas canvas, SKPath way, float width, SKPath taken)
    {
        if (width < NarrowestTrack)
            return;
        const float half = 5, slant = 1.4f;
        using var tread = Colour.Line(Colour.Mix(Road.Dark, Colour.Ink, .1f), 2.2f, .3f);
        foreach (var side in (ReadOnlySpan<float>)[-.2f, .2f])
            Along(way, width * side, 6.5f, (at, to) =>
            {
                float x = to.Y * half + to.X * slant, y = to.Y * slant - to.X * half;
                canvas.DrawLine(at.X - x, at.Y - y, at.X + x, at.Y + y, tread);
            }, taken);
    }
}
