using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Ground;

namespace Quellmarch.Toolbox;

public static class MeshUtils
{
    /// <summary>Makes a filled mesh from a polygon in world coordinates. Its edges must not cross.</summary>
    public static Mesh CreateMeshFromCollider(PolygonCollider collider)
    {
        var corners = collider.GetWorldPoints();
        var mesh = new Mesh();
        foreach (var corner in corners) mesh.Add(corner, Vector2.Zero, Color.White.Premultiplied());

        var left = Enumerable.Range(0, corners.Length).ToList();
        if (SignedArea(corners) < 0) left.Reverse();
        while (left.Count > 2)
        {
            var ear = Math.Max(0, FindEar(corners, left)); // if there is none, the rest has no area
            mesh.AddTriangle(left[(ear + left.Count - 1) % left.Count], left[ear], left[(ear + 1) % left.Count]);
            left.RemoveAt(ear);
        }
        mesh.RecomputeBounds();
        return mesh;
    }

    /// <summary>Finds a corner that can be cut off: it points outward and its triangle contains no other corner.</summary>
    private static int FindEar(Vector2[] corners, List<int> left)
    {
        for (var i = 0; i < left.Count; i++)
        {
            var (a, b, c) = (corners[left[(i + left.Count - 1) % left.Count]], corners[left[i]], corners[left[(i + 1) % left.Count]]);
            if (Turn(a, b, c) > 0 && !left.Exists(other => IsInside(corners[other], a, b, c))) return i;
        }
        return -1;
    }

    private static bool IsInside(Vector2 point, Vector2 a, Vector2 b, Vector2 c) =>
        point != a && point != b && point != c && Turn(a, b, point) >= 0 && Turn(b, c, point) >= 0 && Turn(c, a, point) >= 0;

    private static float Turn(Vector2 a, Vector2 b, Vector2 c) => (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);

    private static float SignedArea(Vector2[] corners)
    {
        var area = 0f;
        for (var i = 0; i < corners.Length; i++) area += Turn(Vector2.Zero, corners[i], corners[(i + 1) % corners.Length]) / 2;
        return area;
    }
}
