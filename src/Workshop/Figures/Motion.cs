using Quellmarch.Workshop.Pictures;

namespace Quellmarch.Workshop.Figures;

/// <summary>
/// One clip of a figure: a pose as a function of time (0 to 1), drawn so many times.
/// Clips run at 30 numbered frames a second; each drawing is held for several of them.
/// </summary>
public sealed record Motion(string Name, int Drawings, int Hold, ClipWrap Wrap, Func<float, Pose> Pose)
{
    /// <summary>What happens at which drawing (the event's frame counts drawings here). It lies on the first frame of that drawing.</summary>
    public IReadOnlyList<ClipEvent> Events { get; init; } = [];

    /// <summary>Instead of the figure's own layers.</summary>
    public IReadOnlyList<Func<Figure, Figure>>? Layers { get; init; }

    /// <summary>Another name for its last drawing, by which the game knows it again.</summary>
    public string? RestsAs { get; init; }

    public Pose At(int drawing)
    {
        var last = Wrap is ClipWrap.Once or ClipWrap.Single ? Math.Max(1, Drawings - 1) : Drawings;
        return Pose(drawing / (float)last);
    }
}
