using Quellmarch.Workshop.Drawing;
using SkiaSharp;

namespace Quellmarch.Workshop.Pictures;

/// <summary>
/// One named sprite. The canvas is in game units with the origin in its middle (a figure's ground point), y down.
/// <see cref="Draw"/> runs at several scales and on several threads: it must be deterministic and share no state.
/// What shines is painted with the <see cref="Additive"/> blender.
/// </summary>
public sealed record Picture(string Sheet, string Name, int Width, int Height, Action<SKCanvas> Draw)
{
    /// <summary>When set, this is only another name for that picture of the same sheet: both share one place in it.</summary>
    public string? SameAs { get; init; }

    /// <summary>The same drawing under another name: a drawing held for several frames has a name for each.</summary>
    public Picture Again(string name) => this with { Name = name, SameAs = SameAs ?? Name };
}
