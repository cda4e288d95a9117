namespace Quellmarch.Foundation;

public static class Vector2Extensions
{
    public static Vector2 Scale(this Vector2 v, float scale) => v * scale;

    /// <summary>The direction in degrees from 0 to 360; 0 for a vector without length.</summary>
    public static float Angle(this Vector2 v)
    {
        var length = v.Length();
        if (length < 1e-15f) return 0;
        var angle = float.RadiansToDegrees((float)Math.Acos(Math.Clamp(v.X / length, -1, 1)));
        return v.Y < 0 ? 360 - angle : angle;
    }

    /// <summary>The direction in radians from −π to π.</summary>
    public static float CCPToAngle(this Vector2 v) => MathF.Atan2(v.Y, v.X);

    /// <summary>The vector turned counter-clockwise by an angle in radians.</summary>
    public static Vector2 Rotate(this Vector2 v, float angle)
    {
        var (sin, cos) = MathF.SinCos(angle);
        return new Vector2(v.X * cos - v.Y * sin, v.Y * cos + v.X * sin);
    }

    /// <summary>A point at this distance in a random direction.</summary>
    public static Vector2 RandomInRange(this Vector2 v, float range)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Rng.Range(0f, 360f)));
        return v + range * new Vector2(cos, sin);
    }

    /// <summary>Rounds to whole numbers, halves to the even one.</summary>
    public static Vector2 RoundCoordinates(this Vector2 v) => new(MathF.Round(v.X), MathF.Round(v.Y));

    public static Vector3 ToVector3(this Vector2 v) => new(v, 0);
}

/// <summary>Converts between positions on the ground and in the tilted view.</summary>
public static class Vector2ExtensionMethods
{
    public static Vector2 ApplyGamePerspective(this Vector2 v) => new(v.X, v.Y * Utils.RANGE_MULTIPLIER);

    public static Vector3 ApplyGamePerspective(this Vector3 v) => new(v.X, v.Y * Utils.RANGE_MULTIPLIER, v.Z);

    public static Vector2 UndoGamePerspective(this Vector2 v) => new(v.X, v.Y / Utils.RANGE_MULTIPLIER);

    public static Vector3 UndoGamePerspective(this Vector3 v) => new(v.X, v.Y / Utils.RANGE_MULTIPLIER, v.Z);
}
