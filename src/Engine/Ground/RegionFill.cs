using System.Numerics;

namespace Quellmarch.Engine.Ground;

/// <summary>Finds out what kind of ground each triangle is. Triangles with no outline between them are of the same kind.</summary>
internal sealed class RegionFill
{
    /// <summary>In game units. Outlines that touch leave slits because of rounding; nothing should walk through them or get stuck on them.</summary>
    private const float Slit = 0.1f;

    private const int Unknown = -1;

    private readonly List<int> region = [];

    public void Fill(GroundMesh mesh, Triangulation triangulation, List<GroundShape> shapes)
    {
        Array.Fill(mesh.Area, Unknown, 0, mesh.TriangleCount);
        for (var start = 0; start < mesh.TriangleCount; start++)
        {
            if (mesh.Area[start] != Unknown) continue;
            var largest = Collect(mesh, triangulation, start);
            var area = AreaAt(mesh.Center(largest), shapes);
            foreach (var triangle in region)
                mesh.Area[triangle] = area;
        }
    }

    /// <summary>Lists the triangles of one region and returns the largest, whose center is farthest from any outline.</summary>
    private int Collect(GroundMesh mesh, Triangulation triangulation, int start)
    {
        region.Clear();
        region.Add(start);
        mesh.Area[start] = AreaMask.NotWalkable;
        var largest = start;
        var size = 0.0;
        for (var i = 0; i < region.Count; i++)
        {
            var edge = 3 * region[i];
            var own = GroundMesh.Side(mesh.Points[mesh.Corner[edge]], mesh.Points[mesh.Corner[edge + 1]], mesh.Points[mesh.Corner[edge + 2]]);
            if (own > size)
                (largest, size) = (region[i], own);
            for (var end = edge + 3; edge < end; edge++)
            {
                var next = mesh.Neighbor[edge];
                if (next < 0 || triangulation.Fixed[edge] || mesh.Area[next] != Unknown) continue;
                mesh.Area[next] = AreaMask.NotWalkable;
                region.Add(next);
            }
        }
        return largest;
    }

    /// <summary>Where areas overlap, the lower bit wins: walkable ground counts before air. Above an obstacle, only air is left.</summary>
    private static int AreaAt(Vector2 point, List<GroundShape> shapes)
    {
        var (area, isBlocked, hasAir) = (AreaMask.NotWalkable, false, false);
        foreach (var shape in shapes)
        {
            if (!shape.Enabled || !shape.Covers(point, Slit)) continue;
            if (shape.IsObstacle) isBlocked = true;
            else if (area == AreaMask.NotWalkable || shape.Area < area) area = shape.Area;
            hasAir |= shape.Area == AreaMask.Air;
        }
        return !isBlocked ? area : hasAir ? AreaMask.Air : AreaMask.NotWalkable;
    }
}
