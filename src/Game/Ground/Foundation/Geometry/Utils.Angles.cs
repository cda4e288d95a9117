namespace Quellmarch.Foundation;

// Angles in degrees: 0 is right, 90 is up, counter-clockwise.
public static partial class Utils
{
    /// <summary>The shortest turn from one angle to another, more than −180 and up to 180.</summary>
    public static float DeltaAngle(float from, float to)
    {
        var d = to - from;
        d -= 360 * MathF.Floor(d / 360);
        return d > 180 ? d - 360 : d;
    }

    /// <summary>The signed difference between two angles from −180 to 180. Larger angles are only corrected by one full turn.</summary>
    public static float MinimumAngle(float a, float b)
    {
        var d = b - a;
        if (d > 180) return d - 360;
        return d < -180 ? d + 360 : d;
    }

    /// <summary>The same direction as an angle from −180 to 180.</summary>
    public static float RoundRealAngle(float angle)
    {
        while (angle > 180) angle -= 360;
        while (angle < -180) angle += 360;
        return angle;
    }

    /// <summary>
    /// Whether an angle is on the arc that begins at the minimum, turns counter-clockwise, and is as long as the shortest way to the
    /// maximum. Both ends count. From 90 to 0, it covers 90 to 180.
    /// </summary>
    public static bool IsAngleBetween(float angle, float minAngle, float maxAngle)
    {
        var half = Math.Abs(DeltaAngle(minAngle, maxAngle) * 0.5f);
        return Math.Abs(DeltaAngle(angle, minAngle + half)) <= half + EPSILON_ANGLE;
    }

    /// <summary>Whether two angles differ by at most this much.</summary>
    public static bool IsAngleBetweenDiff(float angle, float targetAngle, float angleDiff) =>
        Math.Abs(DeltaAngle(angle, targetAngle)) <= Math.Abs(angleDiff);

    /// <summary>Whether p1, seen from p0, is inside the cone around the current angle. The interval is the full width of the cone.</summary>
    public static bool IsTargetInFireAngle(Vector2 p0, Vector2 p1, float currentAngle, float angleInterval) =>
        IsAngleBetweenDiff(DirectionAngle(p1 - p0), currentAngle, angleInterval * 0.5f);

    /// <summary>Picks the variant for a direction. The first one is drawn pointing down, the last one up.</summary>
    public static T GetAttackAnimation<T>(float angle, bool flipX, T[] objects)
    {
        var fromBelow = (angle < -90 ? angle + 360 : angle) + 90;
        if (flipX) fromBelow = 360 - fromBelow;
        var index = (int)MathF.Floor(fromBelow * objects.Length / 180);
        return objects[Math.Clamp(index, 0, objects.Length - 1)];
    }

    /// <summary>Picks the variant for a direction. Directions to the left use the same variants as the right; the caller flips the sprite.</summary>
    public static T GetAttackAnimation<T>(float angle, T[] objects) => GetAttackAnimation(angle, angle is > 90 or < -90, objects);

    /// <inheritdoc cref="GetAttackAnimation{T}(float, T[])"/>
    public static T GetAttackAnimation<T>(Vector3 origin, Vector3 destination, T[] objects) =>
        GetAttackAnimation(DirectionAngle((destination - origin).ToVector2()), destination.X < origin.X, objects);

    private static float DirectionAngle(Vector2 v) => float.RadiansToDegrees(v.CCPToAngle());
}
