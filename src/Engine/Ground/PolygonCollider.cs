using System.Numerics;

namespace Quellmarch.Engine.Ground;

public sealed class PolygonCollider : Collider
{
    /// <summary>The corners in the object's own coordinates, in either direction.</summary>
    public List<Vector2> Points = [];

    private protected override void DrawOutline(List<Vector2> into)
    {
        into.Clear();
        into.AddRange(Points);
    }
}
