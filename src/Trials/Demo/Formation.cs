using Quellmarch.Engine.Ground;

namespace Quellmarch.Developer;

/// <summary>Places for a crowd, arranged like the seeds of a sunflower, all with the same distance to their neighbors.</summary>
internal static class Formation
{
    private const float Distance = 36;
    private const float GoldenAngle = 2.39996f;
    private const int MostTries = 400;

    /// <summary>
    /// From the center outward, on ground that is visible from there. If a corner is too small for everyone, the last ones share the
    /// center.
    /// </summary>
    public static IEnumerable<Vector2> Around(Vector2 middle, int count)
    {
        var ground = SceneGround.Current;
        ground.Sample(middle, float.PositiveInfinity, AreaMask.Walkable, out middle);
        for (var i = 0; count > 0; i++)
        {
            var way = new Vector2(MathF.Cos(i * GoldenAngle), MathF.Sin(i * GoldenAngle) * GroundScale.Slant) * Distance * MathF.Sqrt(i);
            if (i < MostTries && ground.RayCast(middle, middle + way, AreaMask.Walkable, out _)) continue;
            count--;
            yield return i < MostTries ? middle + way : middle;
        }
    }
}
