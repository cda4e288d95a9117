using Quellmarch.Workshop.Pictures;

namespace Quellmarch.Workshop.Figures;

/// <summary>
/// One clip of a figure: a pose as a function of time (0 to 1), and the number of drawings. Clips run at 30 numbered frames per
/// second, and each drawing is held for several of them.
/// </summary>
public sealed record Motion(string Name, int Drawings, int Hold, ClipWrap Wrap, Func<float, Pose> Pose)
{
    /// <summary>
    /// Events and the drawings at which they happen (the event's frame counts drawings here).
    /// An event is on the first frame of its drawing.
    /// </summary>
    public IReadOnlyList<ClipEvent> Events { get; init; } = [];

    /// <summary>Used instead of the figure's own layers.</summary>
    public IReadOnlyList<Func<Figure, Figure>>? Layers { get; init; }

    /// <summary>An additional name for its last drawing, by which the game finds it.</summary>
    public string? RestsAs { get; init; }

    public Pose At(int drawing)
    {
        var last = Wrap is ClipWrap.Once or ClipWrap.Single ? Math.Max(1, Drawings - 1) : Drawings;
        return Pose(drawing / (float)last);
    }
}
