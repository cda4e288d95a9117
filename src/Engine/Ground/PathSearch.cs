using System.Numerics;

namespace Quellmarch.Engine.Ground;

/// <summary>Finds the chain of triangles that a short path from one place to another crosses (A*).</summary>
internal sealed class PathSearch(GroundMesh mesh)
{
    private struct Visit
    {
        /// <summary>The length of the path up to here; infinite once the triangle is settled.</summary>
        public float Way;
        public int Search;
        /// <summary>The edge that was crossed to get here, as the previous triangle sees it.</summary>
        public int Entry;
        /// <summary>Where the path crosses that edge.</summary>
        public Vector2 Place;
    }

    private readonly SearchQueue queue = new();
    private Visit[] visits = [];
    private int search;

    /// <summary>The crossed edges, from the start to the target.</summary>
    public List<int> Crossed { get; } = [];

    public bool Find(Vector2 from, int start, Vector2 to, int target, int mask)
    {
        Crossed.Clear();
        if (start == target) return true;
        if (visits.Length < mesh.TriangleCount)
            visits = new Visit[mesh.Area.Length];
        search++;
        queue.Clear();
        from *= GroundScale.Flatten;
        to *= GroundScale.Flatten;
        visits[start] = new Visit { Search = search, Entry = -1, Place = from };
        queue.Add(0, start);
        while (queue.TryTake(out var triangle))
        {
            if (triangle == target)
            {
                TraceBack(start, target);
                return true;
            }
            ref var visit = ref visits[triangle];
            if (float.IsPositiveInfinity(visit.Way)) continue;
            var way = visit.Way;
            visit.Way = float.PositiveInfinity;
            Spread(triangle, way, visit.Place, to, mask);
        }
        return false;
    }

    private void Spread(int triangle, float way, Vector2 place, Vector2 to, int mask)
    {
        var first = 3 * triangle;
        for (var i = 0; i < 3; i++)
        {
            var next = mesh.Neighbor[first + i];
            if (next < 0 || (mesh.Area[next] & mask) == 0) continue;
            ref var visit = ref visits[next];
            if (visit.Search == search && float.IsPositiveInfinity(visit.Way)) continue;
            var crossing = BestCrossing(mesh.Flat[mesh.Corner[first + i]], mesh.Flat[mesh.Corner[i == 2 ? first : first + i + 1]], place, to);
            var newWay = way + Vector2.Distance(place, crossing);
            if (visit.Search == search && visit.Way <= newWay) continue;
            visit = new Visit { Search = search, Way = newWay, Entry = first + i, Place = crossing };
            queue.Add(newWay + Vector2.Distance(crossing, to), next);
        }
    }

    /// <summary>The point on the edge that makes the way between the two places shortest.</summary>
    private static Vector2 BestCrossing(Vector2 a, Vector2 b, Vector2 from, Vector2 to)
    {
        // Like light reflected by a mirror: the two distances from the edge's line decide where
        // the point is between the two perpendiculars.
        var edge = b - a;
        Vector2 fromA = from - a, toA = to - a;
        var fromHeight = MathF.Abs(edge.X * fromA.Y - edge.Y * fromA.X);
        var toHeight = MathF.Abs(edge.X * toA.Y - edge.Y * toA.X);
        var heights = fromHeight + toHeight;
        var foot = heights > 0
            ? (Vector2.Dot(fromA, edge) * toHeight + Vector2.Dot(toA, edge) * fromHeight) / heights
            : Vector2.Dot(fromA, edge);
        return a + edge * Math.Clamp(foot / edge.LengthSquared(), 0, 1);
    }

    private void TraceBack(int start, int target)
    {
        for (var triangle = target; triangle != start; triangle = Crossed[^1] / 3)
            Crossed.Add(visits[triangle].Entry);
        Crossed.Reverse();
    }
}
