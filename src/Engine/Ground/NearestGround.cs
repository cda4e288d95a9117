using System.Numerics;

namespace Quellmarch.Engine.Ground;

/// <summary>Finds the point of the wanted ground that is nearest to a place.</summary>
internal sealed class NearestGround(GroundMesh mesh)
{
    /// <summary>In game units. A unit this close to the ground counts as on it, because positions are rounded all the time.</summary>
    public const float Tolerance = 0.1f;

    /// <summary>How far, in game units, a point is moved inside, so that the next search finds it on the ground.</summary>
    private const float Inset = 0.05f;

    private readonly List<int> open = [];
    private int[] seen = [];
    private int search;

    /// <summary>
    /// Returns the triangle, or -1 when there is no such ground within the distance (in horizontal game units). If an island is
    /// given, only its ground counts.
    /// </summary>
    public int Find(Vector2 point, float distance, int mask, out Vector2 found, Islands? islands = null, int island = 0)
    {
        found = point;
        var start = mesh.Locate(point);
        var inRectangle = Vector2.Clamp(point, mesh.Low, mesh.High);
        if (inRectangle == point && IsWanted(start, mask, islands, island)) return start;

        // Only unwanted ground is searched: anything behind wanted ground is farther away than its edge.
        Begin(start);
        var flat = point * GroundScale.Flatten;
        var best = distance * distance;
        var bestEdge = -1;
        var bestFlat = Vector2.Zero;
        for (var i = 0; i < open.Count; i++)
        {
            var first = 3 * open[i];
            for (var edge = first; edge < first + 3; edge++)
            {
                var next = mesh.Neighbor[edge];
                if (next < 0 || seen[next] == search) continue;
                var nearest = Outlines.NearestOnSegment(mesh.Flat[mesh.Corner[edge]], mesh.Flat[mesh.Corner[Triangulation.Next(edge)]], flat);
                var away = Vector2.DistanceSquared(nearest, flat);
                if (away > best) continue;
                if (IsWanted(next, mask, islands, island))
                {
                    (best, bestEdge, bestFlat) = (away, edge, nearest);
                    continue;
                }
                seen[next] = search;
                open.Add(next);
            }
        }
        if (bestEdge < 0) return -1;
        // A path's corners are exactly on outlines. They must stay there, or the lines between them would cut corners.
        var touches = GroundMesh.Side(mesh.Points[mesh.Corner[bestEdge]], mesh.Points[mesh.Corner[Triangulation.Next(bestEdge)]], point) == 0
            && best <= Tolerance * Tolerance;
        if (!touches)
            found = SetInside(bestFlat * GroundScale.Unflatten, bestEdge, mask);
        return mesh.Neighbor[bestEdge];
    }

    private bool IsWanted(int triangle, int mask, Islands? islands, int island) =>
        (mesh.Area[triangle] & mask) != 0 && (islands == null || islands.Of(triangle) == island);

    private void Begin(int start)
    {
        if (seen.Length < mesh.TriangleCount)
            seen = new int[mesh.Area.Length];
        search++;
        open.Clear();
        open.Add(start);
        seen[start] = search;
    }

    private Vector2 SetInside(Vector2 onEdge, int edge, int mask)
    {
        // The wanted ground is to the right of the edge, which belongs to the triangle before it.
        var along = mesh.Points[mesh.Corner[Triangulation.Next(edge)]] - mesh.Points[mesh.Corner[edge]];
        var inside = onEdge + Vector2.Normalize(new Vector2(along.Y, -along.X)) * Inset;
        if ((mesh.Area[mesh.Locate(inside)] & mask) != 0) return inside;
        // In a sharp corner, only the direction to the triangle's center is safe.
        var middle = mesh.Center(mesh.Neighbor[edge]) - onEdge;
        return onEdge + middle * MathF.Min(1, Inset / middle.Length());
    }
}
