using System.Numerics;

namespace Quellmarch.Benchmarks;

/// <summary>A* over the triangles of a ground in its textbook form: from center to center, and nothing else.</summary>
internal sealed class BarePathSearch
{
    private readonly Vector2[] middles;
    private readonly int[] neighbours;
    private readonly float[] ways;
    private readonly int[] from;
    private readonly int[] seen;
    private readonly PriorityQueue<int, float> open = new();
    private int search;

    public BarePathSearch(List<Vector2> corners)
    {
        var count = corners.Count / 3;
        middles = new Vector2[count];
        neighbours = new int[count * 3];
        ways = new float[count];
        from = new int[count];
        seen = new int[count];
        var edges = new Dictionary<(Vector2, Vector2), int>();
        for (var i = 0; i < corners.Count; i++)
            edges[(corners[i], corners[i % 3 == 2 ? i - 2 : i + 1])] = i / 3;
        for (var i = 0; i < corners.Count; i++)
            neighbours[i] = edges.GetValueOrDefault((corners[i % 3 == 2 ? i - 2 : i + 1], corners[i]), -1);
        for (var i = 0; i < count; i++)
            middles[i] = (corners[3 * i] + corners[3 * i + 1] + corners[3 * i + 2]) / 3 * new Vector2(1, 1 / 0.75f);
    }

    public int TriangleAt(Vector2 point)
    {
        point *= new Vector2(1, 1 / 0.75f);
        return Enumerable.Range(0, middles.Length).MinBy(i => Vector2.DistanceSquared(middles[i], point));
    }

    public bool Find(int start, int target)
    {
        search++;
        open.Clear();
        ways[start] = 0;
        seen[start] = search;
        open.Enqueue(start, 0);
        while (open.TryDequeue(out var at, out var cost))
        {
            if (at == target) return true;
            if (cost > ways[at] + Vector2.Distance(middles[at], middles[target]) + 0.01f) continue;
            for (var edge = 3 * at; edge < 3 * at + 3; edge++)
            {
                var next = neighbours[edge];
                if (next < 0) continue;
                var way = ways[at] + Vector2.Distance(middles[at], middles[next]);
                if (seen[next] == search && ways[next] <= way) continue;
                seen[next] = search;
                ways[next] = way;
                from[next] = at;
                open.Enqueue(next, way + Vector2.Distance(middles[next], middles[target]));
            }
        }
        return false;
    }
}
