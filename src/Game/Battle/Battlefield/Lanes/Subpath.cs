namespace Quellmarch.Battlefield;

/// <summary>One lane of a path: points in walking order, shared by all units that use it.</summary>
public sealed class Subpath(List<Vector2> points)
{
    private bool loop;

    public List<Vector2> Points => points;

    public Vector2 GetNode(int node) => points[node];

    /// <summary>For a node outside the lane, returns its first or last point.</summary>
    public Vector2 GetTruncatedNode(int node) => points[Math.Clamp(node, 0, points.Count - 1)];

    public bool IsAtTheEnd(int node) => node >= points.Count;

    /// <summary>Adds the nodes from the first up to, but not including, the second.</summary>
    public void CollectPoints(int from, int to, List<Vector2> into)
    {
        for (var i = from; i < to; i++) into.Add(points[i]);
    }

    /// <summary>In a loop, the last node is followed by the first.</summary>
    public void SetLoop(bool loop) => this.loop = loop;

    public bool IsLoopable() => loop;
}
