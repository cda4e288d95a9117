using System.Numerics;

namespace Quellmarch.Engine.Drawing;

/// <summary>A run of triangles that the graphics card draws in one call.</summary>
public sealed class DrawBatch
{
    public const int MaxTextures = 8;

    private readonly Texture?[] textures = new Texture?[MaxTextures];

    public int FirstVertex { get; private set; }
    public int FirstIndex { get; private set; }

    /// <summary>Indices count from <see cref="FirstVertex"/>.</summary>
    public int IndexCount { get; internal set; }

    /// <summary>The parameters of the hue effect; null while nothing in the batch uses it.</summary>
    public Vector4? Parameters { get; internal set; }

    /// <summary>Only this part of the view is drawn.</summary>
    public Rect? Clip { get; private set; }

    public int TextureCount { get; private set; }
    public Texture Texture(int slot) => textures[slot]!;

    /// <summary>The texture shown between this corner and its neighbors.</summary>
    public Texture TextureAt(in Vertex corner) => textures[corner.Kind & 0xff]!;

    internal void Begin(int firstVertex, int firstIndex, Rect? clip)
    {
        FirstVertex = firstVertex;
        FirstIndex = firstIndex;
        IndexCount = 0;
        Parameters = null;
        Clip = clip;
        Array.Clear(textures, 0, TextureCount);
        TextureCount = 0;
    }

    /// <summary>The texture's slot in the batch, or -1 when all slots are taken.</summary>
    internal int SlotOf(Texture texture)
    {
        for (var i = 0; i < TextureCount; i++)
            if (ReferenceEquals(textures[i], texture)) return i;
        if (TextureCount == MaxTextures) return -1;
        textures[TextureCount] = texture;
        return TextureCount++;
    }
}
