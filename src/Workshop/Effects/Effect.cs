using Quellmarch.Workshop.Pictures;

namespace Quellmarch.Workshop.Effects;

/// <summary>
/// One clip: what an effect looks like at a time from 0 to 1. Each drawing is shown for <paramref name="Hold"/> of the 30 frames per
/// second. <paramref name="Reach"/> is how far it extends from its ground point, in game units.
/// </summary>
public sealed record Effect(string Name, int Drawings, int Hold, float Reach, Action<Brush, float> Draw)
{
    /// <summary>By default an effect ends, and the code that shows it waits for that.</summary>
    public ClipWrap Wrap { get; init; } = ClipWrap.Once;

    /// <summary>The events, and the drawings at which they happen.</summary>
    public IReadOnlyList<ClipEvent> Events { get; init; } = [];

    /// <summary>Repeats forever, without a visible seam.</summary>
    public static Effect Loop(string name, int drawings, int hold, float reach, Action<Brush, float> draw) =>
        new(name, drawings, hold, reach, draw) { Wrap = ClipWrap.Loop };

    /// <summary>A single drawing: a sprite rather than a clip. Its name needs no number.</summary>
    public static Effect Still(string name, float reach, Action<Brush> draw) =>
        new(name, 1, 1, reach, (brush, _) => draw(brush)) { Wrap = ClipWrap.Single };

    /// <summary>Loops stop just before their beginning, other clips at their very end.</summary>
    internal float TimeOf(int drawing) => Wrap == ClipWrap.Loop ? drawing / (float)Drawings : (drawing + .3f) / Drawings;
}
