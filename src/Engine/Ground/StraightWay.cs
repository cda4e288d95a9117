using System.Numerics;

namespace Quellmarch.Engine.Ground;

/// <summary>Follows a straight line over the ground until it leaves the wanted kind.</summary>
internal sealed class StraightWay(GroundMesh mesh)
{
    /// <summary>
    /// Returns whether the line reaches its end. It begins in a triangle that contains its start;
    /// <paramref name="end"/> is where it had to stop.
    /// </summary>
    public bool IsClear(Vector2 from, Vector2 to, int start, int mask, out Vector2 end)
    {
        end = to;
        if (from == to) return true;
        start = TurnToward(from, to, start, mask);
        // A line may touch an outline or even run along it. It is then undecided on which side it passes, so either will do.
        if (Follow(from, to, start, mask, touchingIsLeft: false, out var first)) return true;
        if (Follow(from, to, start, mask, touchingIsLeft: true, out var second)) return true;
        end = Vector2.DistanceSquared(from, first) > Vector2.DistanceSquared(from, second) ? first : second;
        return false;
    }

    /// <summary>The triangle through which the line leaves a corner. Paths turn at corners, so it may be any of the surrounding ones.</summary>
    private int TurnToward(Vector2 from, Vector2 to, int start, int mask)
    {
        var corner = 3 * start;
        while (mesh.Points[mesh.Corner[corner]] != from)
        {
            if (++corner == 3 * start + 3) return start;
        }
        var point = mesh.Corner[corner];
        var triangle = start;
        do
        {
            var right = mesh.Points[mesh.Corner[Triangulation.Next(corner)]];
            var left = mesh.Points[mesh.Corner[Triangulation.Previous(corner)]];
            if ((mesh.Area[triangle] & mask) != 0 && GroundMesh.Side(from, right, to) >= 0 && GroundMesh.Side(from, left, to) <= 0) return triangle;
            triangle = mesh.Neighbor[Triangulation.Previous(corner)];
            if (triangle < 0) return start;
            corner = 3 * triangle;
            while (mesh.Corner[corner] != point)
                corner++;
        }
        while (triangle != start);
        return start;
    }

    private bool Follow(Vector2 from, Vector2 to, int triangle, int mask, bool touchingIsLeft, out Vector2 end)
    {
        end = from;
        var edge = FirstExit(from, to, triangle, touchingIsLeft);
        while (edge >= 0)
        {
            var a = mesh.Points[mesh.Corner[edge]];
            var b = mesh.Points[mesh.Corner[Triangulation.Next(edge)]];
            var beyond = GroundMesh.Side(a, b, to);
            if (beyond >= 0) return true;
            var next = mesh.Neighbor[edge];
            if (next < 0 || (mesh.Area[next] & mask) == 0)
            {
                var before = Math.Max(0, GroundMesh.Side(a, b, from));
                end = Vector2.Lerp(from, to, (float)(before / (before - beyond)));
                return false;
            }
            edge = NextExit(from, to, edge, next, touchingIsLeft);
        }
        return false;
    }

    /// <summary>The edge through which the line leaves the triangle. It runs from the line's right to its left.</summary>
    private int FirstExit(Vector2 from, Vector2 to, int triangle, bool touchingIsLeft)
    {
        for (var edge = 3 * triangle; edge < 3 * triangle + 3; edge++)
        {
            if (!IsLeft(from, to, mesh.Corner[edge], touchingIsLeft) && IsLeft(from, to, mesh.Corner[Triangulation.Next(edge)], touchingIsLeft)) return edge;
        }
        return -1;
    }

    private int NextExit(Vector2 from, Vector2 to, int entry, int triangle, bool touchingIsLeft)
    {
        // Seen from the new triangle, the entry edge runs in the opposite direction.
        var edge = 3 * triangle;
        while (mesh.Corner[edge] != mesh.Corner[Triangulation.Next(entry)])
            edge++;
        var opposite = mesh.Corner[Triangulation.Previous(edge)];
        return IsLeft(from, to, opposite, touchingIsLeft) ? Triangulation.Next(edge) : Triangulation.Previous(edge);
    }

    private bool IsLeft(Vector2 from, Vector2 to, int corner, bool touchingIsLeft)
    {
        var side = GroundMesh.Side(from, to, mesh.Points[corner]);
        return side > 0 || (side == 0 && touchingIsLeft);
    }
}
