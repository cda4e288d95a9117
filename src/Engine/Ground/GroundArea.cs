using System.Numerics;
using System.Runtime.InteropServices;

namespace Quellmarch.Engine.Ground;

/// <summary>A polygon of ground of one kind.</summary>
public sealed class GroundArea : GroundPiece
{
    private readonly List<Vector2> outline = [];

    public GroundKind Kind = GroundKind.Walkable;

    /// <summary>The corners, in the object's own coordinates.</summary>
    public List<Vector2> Points = [];

    private protected override int Area => (int)Kind;

    private protected override void Draw(GroundShape shape, Vector2 place)
    {
        outline.Clear();
        foreach (var point in Points)
            outline.Add(place + Vector2.TransformNormal(point, Transform.Matrix));
        shape.SetPolygon(CollectionsMarshal.AsSpan(outline));
    }
}
