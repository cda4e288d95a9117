/*
 * Supplies an ellipse as a polygon of 24 sides, cached by Collider.Draw until the object moves or
 * Reshape is called.
 */
using System.Numerics;

namespace Quellmarch.Engine.Ground;

public sealed class EllipseCollider : Collider
{
    private const int Sides = 24;

    public Vector2 Offset;

    /// <summary>Half its width and half its height.</summary>
    public Vector2 Radii = new(0.5f);

    private protected override void DrawOutline(List<Vector2> into) => Outlines.Ellipse(into, Offset, Radii, Sides);
}
