using System.Numerics;
using System.Runtime.InteropServices;

namespace Quellmarch.Engine.Drawing;

/// <summary>One corner as the graphics card reads it: 24 bytes, so a sprite costs less than 100.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Vertex(Vector2 place, Vector2 uv, Color32 color)
{
    public Vector2 Place = place;

    /// <summary>Counts from the picture's upper left corner, 1 is the full width or height.</summary>
    public Vector2 Uv = uv;

    /// <summary>Premultiplied; with alpha 0 the colour is added to what lies below.</summary>
    public Color32 Color = color;

    /// <summary>Which texture of the batch, and which effect: the draw list fills them.</summary>
    internal uint Kind;

    public readonly Effect Effect => (Effect)(Kind >> 8);

    /// <summary>With the same texture of the batch, and the same effect.</summary>
    public readonly bool IsDrawnLike(in Vertex other) => Kind == other.Kind;
}
