using Quellmarch.Workshop.Drawing;
using SkiaSharp;

namespace Quellmarch.Workshop.Pictures;

/// <summary>
/// One named sprite. The canvas is in game units with the origin in its center (a figure's ground point), y down.
/// <see cref="Draw"/> runs at several scales and on several threads, so it must be deterministic and share no state. Everything
/// that shines is painted with the <see cref="Additive"/> blender.
/// </summary>
public sealed record Picture(string Sheet, string Name, int Width, int Height, Action<SKCanvas> Draw)
{
    /// <summary>If set, this is only another name for that picture on the same sheet, and both share one place on it.</summary>
    public string? SameAs { get; init; }

    /// <summary>The same drawing under another name. A drawing that is held for several frames has one name for each.</summary>
    public Picture Again(string name) => this with { Name = name, SameAs = SameAs ?? Name };
}
