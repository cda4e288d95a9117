namespace Quellmarch.Toolbox;

/// <summary>Sections of paths that are followed one after the other.</summary>
public sealed class Route(List<Segment> segments)
{
    public int GetSegmentCount() => segments.Count;

    public Segment GetSegment(int index) => segments[index];
}
