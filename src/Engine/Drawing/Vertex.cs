using System.Numerics;
using System.Runtime.InteropServices;

namespace Quellmarch.Engine.Drawing;

/// <summary>One corner in the form that the graphics card reads: 24 bytes, so a sprite needs less than 100.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Vertex(Vector2 place, Vector2 uv, Color32 color)
{
    public Vector2 Place = place;

    /// <summary>Counts from the picture's upper left corner; 1 is the full width or height.</summary>
    public Vector2 Uv = uv;

    /// <summary>Premultiplied; with alpha 0 the color is added to whatever is below.</summary>
    public Color32 Color = color;

    /// <summary>The texture within the batch, and the effect. The draw list sets both.</summary>
    internal uint Kind;

    public readonly Effect Effect => (Effect)(Kind >> 8);

    /// <summary>Whether it uses the same texture of the batch and the same effect.</summary>
    public readonly bool IsDrawnLike(in Vertex other) => Kind == other.Kind;
}
