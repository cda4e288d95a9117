using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Quellmarch.Engine.Drawing;

/// <summary>
/// Everything that one camera shows, from back to front: one vertex buffer, divided into as few batches as the textures allow.
/// Renderers write to it in world units. It reuses its memory from frame to frame.
/// </summary>
public sealed class DrawList
{
    /// <summary>Indices are 16 bits wide, which limits a batch.</summary>
    private const int MaxBatchVertices = 65_536;

    private readonly List<DrawBatch> batches = [];
    private Vertex[] vertices = new Vertex[4096];
    private ushort[] indices = new ushort[6144];
    private DrawBatch batch = null!;
    private Texture? lastTexture;
    private uint lastSlot;
    private Material? material;
    private uint effect;
    private Rect? clip;

    public DrawList() => Clear();

    public int BatchCount { get; private set; }
    public int VertexCount { get; private set; }
    public int IndexCount { get; private set; }
    public ReadOnlySpan<Vertex> Vertices => vertices.AsSpan(0, VertexCount);
    public ReadOnlySpan<ushort> Indices => indices.AsSpan(0, IndexCount);

    /// <summary>Real pixels of the window (or target) per unit of this list. Glyphs are made at this size, so that they look sharp.</summary>
    public float PixelsPerUnit { get; internal set; } = 1;

    /// <summary>The area that the list shows, in its own units.</summary>
    public Rect View { get; internal set; }

    /// <summary>Where pictures overlap, the brightest one is visible.</summary>
    public bool ShowsBrightest { get; internal set; }

    /// <summary>Applies to everything that follows. The camera sets each renderer's own material before asking it to draw.</summary>
    public Material? Material
    {
        get => material;
        set
        {
            material = value;
            effect = value == null ? 0 : (uint)value.Effect;
        }
    }

    /// <summary>Limits everything that follows to a part of the view, in the list's units.</summary>
    public Rect? Clip
    {
        get => clip;
        set
        {
            if (clip == value) return;
            clip = value;
            if (batch.IndexCount > 0) BeginBatch();
            else batch.Begin(VertexCount, IndexCount, clip);
            lastTexture = null;
        }
    }

    public DrawBatch Batch(int index) => batches[index];

    /// <summary>
    /// Corners run counterclockwise from the lower left; <paramref name="uv"/> counts from the picture's upper left, and 1 is its full
    /// size. The color is premultiplied: with alpha 0 it is added to whatever is below.
    /// </summary>
    public void Quad(Texture texture, in Vector2 a, in Vector2 b, in Vector2 c, in Vector2 d, in Rect uv, Color32 color)
    {
        var right = uv.X + uv.Width;
        var bottom = uv.Y + uv.Height;
        Quad(texture, a, b, c, d, new Vector2(uv.X, bottom), new Vector2(right, bottom), new Vector2(right, uv.Y), new Vector2(uv.X, uv.Y), color);
    }

    /// <summary>The same with a texture point for each corner, for pictures that were packed rotated.</summary>
    public void Quad(Texture texture, in Vector2 a, in Vector2 b, in Vector2 c, in Vector2 d,
        in Vector2 uvA, in Vector2 uvB, in Vector2 uvC, in Vector2 uvD, Color32 color)
    {
        var kind = Prepare(texture, 4, 6);
        if (material != null) color = Tinted(color);

        ref var vertex = ref Unsafe.Add(ref MemoryMarshal.GetArrayDataReference(vertices), VertexCount);
        Write(ref vertex, a, uvA, color, kind);
        Write(ref Unsafe.Add(ref vertex, 1), b, uvB, color, kind);
        Write(ref Unsafe.Add(ref vertex, 2), c, uvC, color, kind);
        Write(ref Unsafe.Add(ref vertex, 3), d, uvD, color, kind);

        var first = VertexCount - batch.FirstVertex;
        ref var index = ref Unsafe.Add(ref MemoryMarshal.GetArrayDataReference(indices), IndexCount);
        index = (ushort)first;
        Unsafe.Add(ref index, 1) = (ushort)(first + 1);
        Unsafe.Add(ref index, 2) = (ushort)(first + 2);
        Unsafe.Add(ref index, 3) = (ushort)first;
        Unsafe.Add(ref index, 4) = (ushort)(first + 2);
        Unsafe.Add(ref index, 5) = (ushort)(first + 3);

        VertexCount += 4;
        IndexCount += 6;
        batch.IndexCount += 6;
    }

    /// <summary>A rectangle of one color.</summary>
    public void Fill(in Rect area, Color32 premultiplied)
    {
        var right = area.X + area.Width;
        var top = area.Y + area.Height;
        Quad(Texture.White, new Vector2(area.X, area.Y), new Vector2(right, area.Y), new Vector2(right, top), new Vector2(area.X, top),
            new Rect(0, 0, 1, 1), premultiplied);
    }

    /// <summary>Triangles of any shape. Without a texture they only have their corners' colors. At most 65,536 corners per call.</summary>
    public void Triangles(Texture? texture, ReadOnlySpan<Vertex> corners, ReadOnlySpan<ushort> triangles) =>
        Triangles(texture, corners, triangles, Matrix3x2.Identity);

    /// <summary>The same with corners relative to an object's own place.</summary>
    public void Triangles(Texture? texture, ReadOnlySpan<Vertex> corners, ReadOnlySpan<ushort> triangles, in Matrix3x2 place)
    {
        if (corners.IsEmpty || triangles.IsEmpty) return;
        if (corners.Length > MaxBatchVertices) throw new ArgumentException($"{corners.Length} corners in one call; {MaxBatchVertices} is the limit.");

        var kind = Prepare(texture ?? Texture.White, corners.Length, triangles.Length);
        var target = vertices.AsSpan(VertexCount, corners.Length);
        corners.CopyTo(target);
        foreach (ref var vertex in target)
        {
            vertex.Kind = kind;
            vertex.Place = Vector2.Transform(vertex.Place, place);
            if (material != null) vertex.Color = Tinted(vertex.Color);
        }

        var first = VertexCount - batch.FirstVertex;
        for (var i = 0; i < triangles.Length; i++) indices[IndexCount + i] = (ushort)(first + triangles[i]);

        VertexCount += corners.Length;
        IndexCount += triangles.Length;
        batch.IndexCount += triangles.Length;
    }

    /// <summary>Moves everything from this corner on.</summary>
    internal void Move(int firstVertex, Vector2 shift)
    {
        foreach (ref var vertex in vertices.AsSpan(firstVertex, VertexCount - firstVertex)) vertex.Place += shift;
    }

    public void Clear()
    {
        BatchCount = VertexCount = IndexCount = 0;
        clip = null;
        Material = null;
        BeginBatch();
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static void Write(ref Vertex vertex, in Vector2 place, in Vector2 uv, Color32 color, uint kind)
    {
        vertex.Place = place;
        vertex.Uv = uv;
        vertex.Color = color;
        vertex.Kind = kind;
    }

    /// <summary>
    /// Makes room, starts a new batch if the current one can't take the texture, and returns
    /// the number by which the shader finds the texture.
    /// </summary>
    private uint Prepare(Texture texture, int vertexCount, int indexCount)
    {
        if (material?.Texture is { } replacement) texture = replacement;
        if (VertexCount + vertexCount > vertices.Length)
            Array.Resize(ref vertices, Math.Max(vertices.Length * 2, VertexCount + vertexCount));
        if (IndexCount + indexCount > indices.Length)
            Array.Resize(ref indices, Math.Max(indices.Length * 2, IndexCount + indexCount));
        if (VertexCount + vertexCount - batch.FirstVertex > MaxBatchVertices) BeginBatch();
        if (effect == (uint)Effect.Hue) TakeParameters(material!.Adjustment);

        if (!ReferenceEquals(texture, lastTexture))
        {
            var slot = batch.SlotOf(texture);
            if (slot < 0)
            {
                var parameters = batch.Parameters;
                BeginBatch();
                if (effect == (uint)Effect.Hue) batch.Parameters = parameters;
                slot = batch.SlotOf(texture);
            }

            lastTexture = texture;
            lastSlot = (uint)slot;
        }

        return lastSlot | effect << 8;
    }

    private void TakeParameters(Vector4 parameters)
    {
        if (batch.Parameters is { } taken && taken != parameters) BeginBatch();
        batch.Parameters = parameters;
    }

    private void BeginBatch()
    {
        if (BatchCount == batches.Count) batches.Add(new DrawBatch());
        batch = batches[BatchCount++];
        batch.Begin(VertexCount, IndexCount, clip);
        lastTexture = null;
    }

    private Color32 Tinted(Color32 color)
    {
        var tint = material!.Color;
        if (tint == Color.White) return color;
        return new Color32(
            Scaled(color.R, tint.R * tint.A), Scaled(color.G, tint.G * tint.A), Scaled(color.B, tint.B * tint.A), Scaled(color.A, tint.A));
    }

    private static byte Scaled(byte value, float factor) => (byte)Math.Clamp(value * factor + 0.5f, 0, 255);
}
