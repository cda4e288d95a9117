namespace Quellmarch.Battlefield;

/// <summary>Stretches of paths that are walked one after the other.</summary>
public class Route(List<Segment> segments)
{
    public int GetSegmentCount() => segments.Count;

    public Segment GetSegment(int index) => segments[index];
}
