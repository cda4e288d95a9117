using System.Runtime.CompilerServices;
using Quellmarch.Engine.Drawing;
using Raylib_cs;

namespace Quellmarch.Engine.Desktop;

/// <summary>
/// Vertex buffers that are rewritten in each frame. A buffer rests for two frames before it is written again, so that we never
/// wait for the card to finish reading it.
/// </summary>
internal sealed unsafe class StreamBuffers
{
    private const int Frames = 3;

    private readonly List<StreamBuffer>[] frames = [[], [], []];
    private int frame;
    private int used;

    public void NextFrame()
    {
        frame = (frame + 1) % Frames;
        used = 0;
    }

    /// <summary>Leaves the buffer bound.</summary>
    public StreamBuffer Upload(DrawList list)
    {
        var buffers = frames[frame];
        if (used == buffers.Count) buffers.Add(new StreamBuffer());
        var buffer = buffers[used++];
        buffer.Write(list.Vertices, list.Indices);
        return buffer;
    }
}

internal sealed unsafe class StreamBuffer
{
    private static readonly int stride = Unsafe.SizeOf<Vertex>();

    private readonly uint array = Rlgl.LoadVertexArray();
    private uint vertices;
    private uint indices;
    private int vertexBytes;
    private int indexBytes;

    public void Write(ReadOnlySpan<Vertex> newVertices, ReadOnlySpan<ushort> newIndices)
    {
        Rlgl.EnableVertexArray(array);
        fixed (Vertex* data = newVertices) Write(data, newVertices.Length * stride);
        fixed (ushort* data = newIndices) WriteIndices(data, newIndices.Length * sizeof(ushort));
    }

    /// <summary>A batch's indices count from its own first vertex.</summary>
    public void StartAt(int vertex)
    {
        var start = vertex * stride;
        Rlgl.EnableVertexBuffer(vertices);
        Rlgl.SetVertexAttribute(0, 2, Rlgl.FLOAT, false, stride, start);
        Rlgl.SetVertexAttribute(1, 2, Rlgl.FLOAT, false, stride, start + 8);
        Rlgl.SetVertexAttribute(2, 4, Rlgl.UNSIGNED_BYTE, true, stride, start + 16);
        Rlgl.SetVertexAttribute(3, 4, Rlgl.UNSIGNED_BYTE, false, stride, start + 20);
    }

    private void Write(void* data, int bytes)
    {
        if (bytes > vertexBytes)
        {
            if (vertices != 0) Rlgl.UnloadVertexBuffer(vertices);
            vertexBytes = Math.Max(bytes * 3 / 2, 64 * 1024);
            vertices = Rlgl.LoadVertexBuffer(null, vertexBytes, true);
            for (var i = 0u; i < 4; i++) Rlgl.EnableVertexAttribute(i);
        }

        Rlgl.UpdateVertexBuffer(vertices, data, bytes, 0);
    }

    private void WriteIndices(void* data, int bytes)
    {
        if (bytes > indexBytes)
        {
            if (indices != 0) Rlgl.UnloadVertexBuffer(indices);
            indexBytes = Math.Max(bytes * 3 / 2, 32 * 1024);
            indices = Rlgl.LoadVertexBufferElement(null, indexBytes, true);
        }

        Rlgl.EnableVertexBufferElement(indices);
        Rlgl.UpdateVertexBufferElements(indices, data, bytes, 0);
    }
}
