using Quellmarch.Workshop.Pictures;

namespace Quellmarch.Workshop.Effects;

/// <summary>
/// One clip: what an effect looks like at a time from 0 to 1. Each drawing stands for <paramref name="Hold"/> of the 30 frames a
/// second; <paramref name="Reach"/> is how far it goes from its ground point, in game units.
/// </summary>
public sealed record Effect(string Name, int Drawings, int Hold, float Reach, Action<Brush, float> Draw)
{
    /// <summary>Effects end, and whoever shows one waits for its end, unless it says otherwise.</summary>
    public ClipWrap Wrap { get; init; } = ClipWrap.Once;

    /// <summary>What happens at which drawing.</summary>
    public IReadOnlyList<ClipEvent> Events { get; init; } = [];

    /// <summary>Begins again for ever, without a seam.</summary>
    public static Effect Loop(string name, int drawings, int hold, float reach, Action<Brush, float> draw) =>
        new(name, drawings, hold, reach, draw) { Wrap = ClipWrap.Loop };

    /// <summary>A single drawing, a sprite rather than a clip. Its name needs no number.</summary>
    public static Effect Still(string name, float reach, Action<Brush> draw) =>
        new(name, 1, 1, reach, (brush, _) => draw(brush)) { Wrap = ClipWrap.Single };

    /// <summary>Loops stop short of their beginning; what ends stops short of nothing.</summary>
    internal float TimeOf(int drawing) => Wrap == ClipWrap.Loop ? drawing / (float)Drawings : (drawing + .3f) / Drawings;
}
