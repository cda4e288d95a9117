namespace Quellmarch.Foundation;

// Distances on the tilted ground, and places at a distance. The offsets returned here are screen offsets, so they already include the factor 0.75.
public static partial class Utils
{
    /// <summary>Whether a position is inside the ellipse of a range, including its edge.</summary>
    public static bool IsInRange(Vector2 center, Vector2 position, float range) => DistancePerspectiveSqr(center, position) <= range * range;

    /// <summary>
    /// Whether a position is outside the minimum ellipse (including its edge) and inside the maximum one. A minimum of 0 excludes
    /// nothing.
    /// </summary>
    public static bool IsInRange(Vector2 center, Vector2 position, float minRange, float maxRange) =>
        !(minRange > 0 && IsInRange(center, position, minRange)) && IsInRange(center, position, maxRange);

    /// <summary>The squared distance on the ground between two positions on the screen.</summary>
    public static float DistancePerspectiveSqr(Vector2 a, Vector2 b)
    {
        var dx = a.X - b.X;
        var dy = (a.Y - b.Y) / RANGE_MULTIPLIER;
        return dx * dx + dy * dy;
    }

    /// <summary>The box around the ellipse of a range, for queries of a quad tree.</summary>
    public static Bounds BoundsFromRange(Vector2 center, float range) =>
        new(new Vector3(center, 0), new Vector3(2 * range, 2 * range * RANGE_MULTIPLIER, 0));

    /// <summary>Adds evenly spaced points on a circle around 0, clockwise from the top.</summary>
    public static void GetPointsInCircle(float radius, int pointsNumber, List<Vector2> list, float angleOffset = 0) =>
        GetPointsInCircle(radius, radius, pointsNumber, list, angleOffset);

    /// <summary>Adds points at even angles around 0, each at a random distance.</summary>
    public static void GetPointsInCircle(float minRadius, float maxRadius, int pointsNumber, List<Vector2> list, float angleOffset = 0)
    {
        for (var i = 0; i < pointsNumber; i++)
        {
            var radius = minRadius == maxRadius ? minRadius : Rng.Range(minRadius, maxRadius);
            var (sin, cos) = MathF.SinCos((float)i / pointsNumber * MathF.PI * 2 + angleOffset);
            list.Add(new Vector2(radius * sin, RANGE_MULTIPLIER * radius * cos));
        }
    }

    public static Vector2 RandomizePositionInCircle(float minRange, float maxRange)
    {
        var angle = Rng.Range(0f, 360f);
        return RandomizePositionInFixedDirection(Rng.Range(minRange, maxRange), angle);
    }

    public static Vector2 RandomizePositionInCircle(Range separationRange, Range angle) =>
        RandomizePositionInFixedDirection(separationRange, angle.Random());

    public static Vector2 RandomizePositionInFixedDirection(Range separationRange, float angle) =>
        RandomizePositionInFixedDirection(separationRange.Random(), angle);

    private static Vector2 RandomizePositionInFixedDirection(float distance, float angle) =>
        new Vector2(distance, 0).Rotate(float.DegreesToRadians(angle)).RoundCoordinates().ApplyGamePerspective();

    /// <summary>
    /// Adds random places around 0. They are squashed twice, to 0.5625 of their height; the distances that callers use are chosen for
    /// that.
    /// </summary>
    public static void RandomizePositionsInCircle(int elementCount, Range separationRange, Range randomAngleRange, List<Vector2> positions)
    {
        if (elementCount <= 0) return;
        float angle = Rng.Range(0, 360);
        var step = 360 / elementCount;
        for (var i = 0; i < elementCount; i++)
        {
            positions.Add(RandomizePositionInFixedDirection(separationRange, angle).ApplyGamePerspective());
            angle += randomAngleRange.Random() + step;
            if (angle >= 360) angle -= 360;
        }
    }
}
