using Quellmarch.Battlefield;

namespace Quellmarch.Toolbox;

/// <summary>A section of a path between two of its points.</summary>
public sealed class Segment
{
    public required Path path;
    public int fromPointIndex;
    public int toPointIndex;

    /// <summary>Whether the center line ends at this point.</summary>
    public bool IsOnLastStep(int currentPointIndex) => currentPointIndex >= path.GetSubpath(0).Points.Count;
}
