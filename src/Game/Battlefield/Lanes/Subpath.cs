using System.Numerics;

namespace Quellmarch.Battlefield;

/// <summary>One lane of a path: points in walking order, shared by all who walk it.</summary>
public class Subpath(List<Vector2> points)
{
    private bool loop;

    public List<Vector2> Points => points;

    public Vector2 GetNode(int node) => points[node];

    /// <summary>The first or the last one for a node outside the lane.</summary>
    public Vector2 GetTruncatedNode(int node) => points[Math.Clamp(node, 0, points.Count - 1)];

    public bool IsAtTheEnd(int node) => node >= points.Count;

    /// <summary>Appends the nodes from one up to another, which is left out.</summary>
    public void CollectPoints(int from, int to, List<Vector2> into)
    {
        for (var i = from; i < to; i++) into.Add(points[i]);
    }

    /// <summary>After its last node a loop goes on at the first.</summary>
    public void SetLoop(bool loop) => this.loop = loop;

    public bool IsLoopable() => loop;
}
