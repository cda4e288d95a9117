using System.Numerics;
using System.Runtime.InteropServices;

namespace Quellmarch.Engine.Drawing;

/// <summary>A point of a ribbon: its center, its full width there and its premultiplied color.</summary>
internal readonly record struct RibbonPoint(Vector2 Place, float Width, Color32 Color);

/// <summary>Bands along points, for lines and trails. Neighboring parts meet on the bisector of their corner.</summary>
internal sealed class Ribbon
{
    /// <summary>At sharp corners the bisector grows without limit.</summary>
    private const float LongestCorner = 2;

    private readonly List<Vertex> vertices = [];
    private readonly List<ushort> triangles = [];

    /// <summary>The texture runs along the ribbon with its top on the left: once over the whole length, or once per <paramref name="tileLength"/>.</summary>
    public void Draw(DrawList list, Texture? texture, ReadOnlySpan<RibbonPoint> points, float tileLength)
    {
        if (points.Length < 2) return;
        vertices.Clear();
        triangles.Clear();

        var length = 0f;
        if (tileLength <= 0)
        {
            for (var i = 1; i < points.Length; i++) tileLength += Vector2.Distance(points[i].Place, points[i - 1].Place);
            if (tileLength <= 0) return;
        }

        for (var i = 0; i < points.Length; i++)
        {
            var point = points[i];
            if (i > 0) length += Vector2.Distance(point.Place, points[i - 1].Place);
            var side = SideAt(points, i) * (point.Width / 2);
            vertices.Add(new Vertex(point.Place + side, new Vector2(length / tileLength, 0), point.Color));
            vertices.Add(new Vertex(point.Place - side, new Vector2(length / tileLength, 1), point.Color));
            if (i == 0) continue;

            AddTriangle(2 * i - 2, 2 * i - 1, 2 * i + 1);
            AddTriangle(2 * i - 2, 2 * i + 1, 2 * i);
        }

        list.Triangles(texture ?? Texture.Band, CollectionsMarshal.AsSpan(vertices), CollectionsMarshal.AsSpan(triangles));
    }

    private void AddTriangle(int a, int b, int c)
    {
        triangles.Add((ushort)a);
        triangles.Add((ushort)b);
        triangles.Add((ushort)c);
    }

    private static Vector2 SideAt(ReadOnlySpan<RibbonPoint> points, int i)
    {
        var before = i > 0 ? Left(points[i - 1].Place, points[i].Place) : Vector2.Zero;
        var after = i < points.Length - 1 ? Left(points[i].Place, points[i + 1].Place) : Vector2.Zero;
        if (before == Vector2.Zero) return after;
        if (after == Vector2.Zero) return before;

        var middle = before + after;
        if (middle.LengthSquared() < 1e-4f) return before;
        middle = Vector2.Normalize(middle);
        return middle * Math.Min(1 / Vector2.Dot(middle, before), LongestCorner);
    }

    private static Vector2 Left(Vector2 from, Vector2 to)
    {
        var way = to - from;
        return way.LengthSquared() < 1e-8f ? Vector2.Zero : Vector2.Normalize(new Vector2(-way.Y, way.X));
    }
}
