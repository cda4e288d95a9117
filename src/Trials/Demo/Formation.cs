using System.Numerics;
using Quellmarch.Engine.Ground;

namespace Quellmarch.Developer;

/// <summary>Places for a crowd: like the seeds of a sunflower, each as far from its neighbours as the others.</summary>
internal static class Formation
{
    private const float Distance = 36;
    private const float GoldenAngle = 2.39996f;
    private const int MostTries = 400;

    /// <summary>From the middle outwards, on the ground that can be seen from there. In a corner too small for all the last ones share the middle.</summary>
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
