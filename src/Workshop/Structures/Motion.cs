using Quellmarch.Workshop.Pictures;

namespace Quellmarch.Workshop.Structures;

/// <summary>
/// One clip of a structure: moments as a function of time (0 to 1), and the number of drawings. Each drawing is held for several
/// of the 30 numbered frames per second. The name is added to the structure's own; an empty one is the structure at rest.
/// </summary>
public sealed record Motion(string Name, int Drawings, int Hold, ClipWrap Wrap, Func<float, Moment> At)
{
    /// <summary>The events, and the drawings at which they happen.</summary>
    public IReadOnlyList<ClipEvent> Events { get; init; } = [];

    public Moment Drawing(int number) =>
        At(number / (float)(Wrap is ClipWrap.Once or ClipWrap.Single ? Math.Max(1, Drawings - 1) : Drawings));
}
