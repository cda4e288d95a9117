using Quellmarch.Battlefield;
using Quellmarch.Engine.Ground;

namespace Quellmarch.Squads;

/// <summary>
/// The side of a structure or boss that a squad reaches first. The pointer is often on the far side, and if the structure blocks the way, that is a
/// long way around.
/// </summary>
internal static class NearSide
{
    private const float Beside = 60, FarthestBeside = 180; // from the center of a structure; the highest ones are as wide as three others
    private const float BesideBoss = 150; // he may be dug in now, and large when they arrive
    private const int Sides = 8;

    private static readonly List<Vector2> sides = [];
    private static readonly GroundPath way = new();

    /// <summary>Null if no side can be reached.</summary>
    public static Vector2? Find(Vector2 from, TargetableBehaviour obstacle)
    {
        var (shortest, nearest) = (float.PositiveInfinity, (Vector2?)null);
        var distance = obstacle.targetType == TargetType.Structure ? Beside : BesideBoss;
        for (; distance <= FarthestBeside && nearest == null; distance += Beside / 2)
        {
            sides.Clear();
            Utils.GetPointsInCircle(distance, Sides, sides);
            foreach (var side in sides)
            {
                var place = obstacle.GetPosition() + side;
                if (!SceneGround.Current.Contains(place, AreaMask.Walkable) || UniqueGameObjects.GetWorld() is { } world && world.IsDangerous(place)) continue;
                if (!PathImplementation.FindPath(from, place, AreaMask.Walkable, way) || way.IsPartial || way.Length >= shortest) continue;
                (shortest, nearest) = (way.Length, place);
            }
        }
        return nearest;
    }
}
