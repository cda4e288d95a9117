using System.Numerics;

namespace Quellmarch.Engine.Drawing;

/// <summary>
/// Triangles of any shape, in the units of the object that shows them. A mesh can be
/// rewritten in each frame and reuses its memory.
/// </summary>
public sealed class Mesh
{
    private Vertex[] vertices = new Vertex[16];
    private ushort[] triangles = new ushort[48];
    private int vertexCount;
    private int indexCount;

    public Span<Vertex> Vertices => vertices.AsSpan(0, vertexCount);

    /// <summary>Three vertex numbers for each triangle.</summary>
    public Span<ushort> Triangles => triangles.AsSpan(0, indexCount);

    /// <summary>Grows with <see cref="Add"/>; after moving vertices call <see cref="RecomputeBounds"/>.</summary>
    public Rect Bounds { get; private set; }

    /// <summary>Returns the new vertex's number. The color is premultiplied.</summary>
    public ushort Add(Vector2 place, Vector2 uv, Color32 color)
    {
        if (vertexCount > ushort.MaxValue) throw new InvalidOperationException("A mesh has at most 65,536 vertices.");
        if (vertexCount == vertices.Length) Array.Resize(ref vertices, vertexCount * 2);
        Bounds = vertexCount == 0 ? new Rect(place.X, place.Y, 0, 0) : With(Bounds, place);
        vertices[vertexCount] = new Vertex(place, uv, color);
        return (ushort)vertexCount++;
    }

    public void AddTriangle(int a, int b, int c)
    {
        if (indexCount + 3 > triangles.Length) Array.Resize(ref triangles, triangles.Length * 2);
        triangles[indexCount++] = (ushort)a;
        triangles[indexCount++] = (ushort)b;
        triangles[indexCount++] = (ushort)c;
    }

    /// <summary>A rectangle that shows the whole texture.</summary>
    public void AddQuad(in Rect area, Color32 color)
    {
        var first = Add(new Vector2(area.X, area.Y), new Vector2(0, 1), color);
        Add(new Vector2(area.Right, area.Y), Vector2.One, color);
        Add(new Vector2(area.Right, area.Top), new Vector2(1, 0), color);
        Add(new Vector2(area.X, area.Top), Vector2.Zero, color);
        AddTriangle(first, first + 1, first + 2);
        AddTriangle(first, first + 2, first + 3);
    }

    public void Clear()
    {
        vertexCount = indexCount = 0;
        Bounds = default;
    }

    public void RecomputeBounds()
    {
        if (vertexCount == 0) return;
        var (low, high) = (vertices[0].Place, vertices[0].Place);
        foreach (ref var vertex in Vertices)
        {
            low = Vector2.Min(low, vertex.Place);
            high = Vector2.Max(high, vertex.Place);
        }

        Bounds = Rect.Between(low, high);
    }

    private static Rect With(in Rect bounds, Vector2 place) =>
        Rect.Between(Vector2.Min(new Vector2(bounds.X, bounds.Y), place), Vector2.Max(new Vector2(bounds.Right, bounds.Top), place));
}
