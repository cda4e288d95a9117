/*
 * Supplies a box outline that Collider.Draw caches, so changed fields need a Reshape call.
 */
using System.Numerics;

namespace Quellmarch.Engine.Ground;

public sealed class BoxCollider : Collider
{
    public Vector2 Offset;
    public Vector2 Size = Vector2.One;

    private protected override void DrawOutline(List<Vector2> into) => Outlines.Box(into, Offset, Size, 0);
}
