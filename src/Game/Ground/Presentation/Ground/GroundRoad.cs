namespace Quellmarch.Presentation;

/// <summary>A road that is only painted; no unit follows it.</summary>
public sealed class GroundRoad : Component, IRoad
{
    public float width = 80;

    /// <summary>In local coordinates.</summary>
    public List<Vector2> points = [];

    public float RoadWidth => width;

    public void CollectRoad(List<Vector2> into)
    {
        foreach (var point in points) into.Add(Vector2.Transform(point, Transform.Matrix));
    }
}
