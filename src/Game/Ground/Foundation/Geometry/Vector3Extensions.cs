namespace Quellmarch.Foundation;

public static class Vector3Extensions
{
    public static Vector2 ToVector2(this Vector3 v) => new(v.X, v.Y);

    /// <summary>The new position with the old depth.</summary>
    public static Vector3 SetFromVector2(this Vector3 v, Vector2 u) => new(u, v.Z);

    /// <summary>The position on the screen of something at the height z.</summary>
    public static Vector2 ProjectFrom3d(this Vector3 v) => new(v.X, v.Y + v.Z);

    public static Vector3 SetZ(this Vector3 v, float z) => new(v.X, v.Y, z);

    /// <summary>Rounds to whole numbers, halves to the even one.</summary>
    public static Vector3 RoundCoordinates(this Vector3 v) => new(MathF.Round(v.X), MathF.Round(v.Y), MathF.Round(v.Z));

    /// <summary>The vector, shortened to this length if it is longer.</summary>
    public static Vector3 Limited(this Vector3 v, float length) => v.LengthSquared() > length * length ? Vector3.Normalize(v) * length : v;

    /// <summary>The vector with length 1; a zero vector stays zero.</summary>
    public static Vector3 Normalized(this Vector3 v) => v == Vector3.Zero ? v : Vector3.Normalize(v);
}
