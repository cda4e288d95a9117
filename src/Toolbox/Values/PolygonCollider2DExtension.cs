using Quellmarch.Engine.Ground;

namespace Quellmarch.Toolbox;

/// <summary>
/// The corners of a polygon in the world. They include the rotation and scale of the polygon's own object, but not those of its
/// parents.
/// </summary>
public static class PolygonCollider2DExtension
{
    public static Vector2[] GetWorldPoints(this PolygonCollider polygon) => [.. polygon.Points.Select(polygon.GetWorldPoint)];

    public static Vector2 GetWorldPoint(this PolygonCollider polygon, Vector2 localPoint) => Vector2.Transform(localPoint, ToWorld(polygon.Transform));

    public static Vector2 GetLocalPoint(this PolygonCollider polygon, Vector2 worldPoint)
    {
        Matrix3x2.Invert(ToWorld(polygon.Transform), out var toLocal);
        return Vector2.Transform(worldPoint, toLocal);
    }

    private static Matrix3x2 ToWorld(Transform transform) =>
        Matrix3x2.CreateScale(transform.LocalScale.X, transform.LocalScale.Y)
        * Matrix3x2.CreateRotation(transform.LocalAngle * MathF.PI / 180)
        * Matrix3x2.CreateTranslation(transform.Position.X, transform.Position.Y);
}
