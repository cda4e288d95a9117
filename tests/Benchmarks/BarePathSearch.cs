using System.Numerics;

namespace Quellmarch.Benchmarks;

/// <summary>A* over the triangles of a ground as one finds it in a textbook: from middle to middle, nothing else done.</summary>
internal sealed class BarePathSearch
{
    private readonly Vector2[] _middles;
    private readonly int[] _neighbours;
    private readonly float[] _ways;
    private readonly int[] _from;
    private readonly int[] _seen;
    private readonly PriorityQueue<int, float> _open = new();
    private int _search;

    public BarePathSearch(List<Vector2> corners)
    {
        var count = corners.Count / 3;
        _middles = new Vector2[count];
        _neighbours = new int[count * 3];
        _ways = new float[count];
        _from = new int[count];
        _seen = new int[count];
        var edges = new Dictionary<(Vector2, Vector2), int>();
        for (var i = 0; i < corners.Count; i++)
            edges[(corners[i], corners[i % 3 == 2 ? i - 2 : i + 1])] = i / 3;
        for (var i = 0; i < corners.Count; i++)
            _neighbours[i] = edges.GetValueOrDefault((corners[i % 3 == 2 ? i - 2 : i + 1], corners[i]), -1);
        for (var i = 0; i < count; i++)
            _middles[i] = (corners[3 * i] + corners[3 * i + 1] + corners[3 * i + 2]) / 3 * new Vector2(1, 1 / 0.75f);
    }

    public int TriangleAt(Vector2 point)
    {
        point *= new Vector2(1, 1 / 0.75f);
        return Enumerable.Range(0, _middles.Length).MinBy(i => Vector2.DistanceSquared(_middles[i], point));
    }

    public bool Find(int start, int target)
    {
        _search++;
        _open.Clear();
        _ways[start] = 0;
        _seen[start] = _search;
        _open.Enqueue(start, 0);
        while (_open.TryDequeue(out var at, out var cost))
        {
            if (at == target)
                return true;
            if (cost > _ways[at] + Vector2.Distance(_middles[at], _middles[target]) + 0.01f)
                continue;
            for (var edge = 3 * at; edge < 3 * at + 3; edge++)
            {
                var next = _neighbours[edge];
                if (next < 0)
                    continue;
                var way = _ways[at] + Vector2.Distance(_middles[at], _middles[next]);
                if (_seen[next] == _search && _ways[next] <= way)
                    continue;
                _seen[next] = _search;
                _ways[next] = way;
                _from[next] = at;
                _open.Enqueue(next, way + Vector2.Distance(_middles[next], _middles[target]));
            }
        }
        return false;
    }
}
