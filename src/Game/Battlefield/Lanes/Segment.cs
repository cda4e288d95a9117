namespace Quellmarch.Battlefield;

/// <summary>A stretch of a path, from one of its points to another.</summary>
public class Segment
{
    public required Path path;
    public int fromPointIndex;
    public int toPointIndex;

    /// <summary>Whether the center line ends at this point.</summary>
    public bool IsOnLastStep(int currentPointIndex) => currentPointIndex >= path.GetSubpath(0).Points.Count;
}
