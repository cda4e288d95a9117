namespace Quellmarch.Presentation;

/// <summary>A chasm between walkable areas, which units can only cross on bridges. It is only painted.</summary>
public sealed class GroundChasm : Component
{
    /// <summary>The corners in local coordinates. They can extend below the ground on both sides.</summary>
    public List<Vector2> points = [];
}
