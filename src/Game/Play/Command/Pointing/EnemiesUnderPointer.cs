using Quellmarch.Battlefield;
using Quellmarch.Controls;

namespace Quellmarch.Command;

/// <summary>Finds the enemy at a point. Only enemies nearby are checked, however many there are.</summary>
public static class EnemiesUnderPointer
{
    /// <summary>How far from the pointer the feet of a touched unit can be. The main nest is as wide as six soldiers.</summary>
    private const float Reach = 300;

    private const float Miss = 8;         // how far a hand misses the touch area of somebody who walks
    private const float Reaction = 0.25f; // seconds; it aims at where he was
    private const float Surprise = 0.5f;  // seconds; it can't stop anymore when he falls

    /// <summary>One that the player can see. If there are several, returns the one in front.</summary>
    public static TargetableBehaviour? GetTouchedEnemy(this World world, int player, Vector2 point) => FindFront(world, player, point, CanBeMarked);

    /// <summary>The nearest walking enemy that the player can see and has just missed.</summary>
    public static TargetableBehaviour? GetMissedEnemy(this World world, int player, Vector2 point)
    {
        TargetableBehaviour? nearest = null;
        var least = Miss;
        var area = AreaAround(point);
        foreach (var enemies in PlayersManager.GetEnemies(player))
            foreach (var enemy in world.GetQuadTree(enemies).Enumerator(area))
            {
                if (enemy.NavMovementBehaviour == null || !CanBeMarked(enemy)) continue;
                if (enemy.TouchArea is not BasicSpriteTouchBehaviour { Exists: true } picture) continue;
                var walked = Utils.FRAMES_PER_SECOND * Reaction * enemy.NavMovementBehaviour.GetCurrentVelocity();
                var body = picture.Area.Grown(picture.extraArea.X / 2);
                var distance = Math.Min(DistanceTo(body, point), DistanceTo(body, point + walked));
                if (distance < least) (nearest, least) = (enemy, distance);
            }
        return nearest;
    }

    /// <summary>One who has fallen while the player was clicking on him. If he was the last one there, the player wants to go on, so it is null.</summary>
    public static TargetableBehaviour? GetFallenEnemy(this World world, int player, Vector2 point) => !IsAnybodyAround(world, player, point) ? null
        : FindFront(world, player, point,
            static enemy => enemy is { targetType: TargetType.Unit, IsSeen: true } && !enemy.IsAlive() && Time.Now - enemy.health!.DiedAt < Surprise);

    /// <summary>An enemy structure that the fog hides.</summary>
    public static TargetableBehaviour? GetUnseenStructure(this World world, int player, Vector2 point) =>
        FindFront(world, player, point, static enemy => enemy.targetType == TargetType.Structure && !enemy.IsSeen);

    /// <summary>The feet of everything that can be touched at this point are in this area.</summary>
    public static Bounds AreaAround(Vector2 point) => new(new Vector3(point, 0), 2 * new Vector3(Reach, Reach, 0));

    public static bool CanBeMarked(TargetableBehaviour enemy) => enemy.IsTargetable() && enemy.IsSelectable() && enemy.IsSeen;

    public static bool IsTouched(TargetableBehaviour enemy, Vector2 point) =>
        Exists(enemy.TouchArea) ? enemy.TouchArea.EvaluateTouch(point) : IsTouched(enemy.Object, point);

    public static bool IsTouched(SceneObject enemy, Vector2 point)
    {
        var area = enemy.GetInChildren<TouchEvaluator>();
        return Exists(area) && area.EvaluateTouch(point);
    }

    private static float DistanceTo(Rect area, Vector2 point) => Vector2.Distance(point, Vector2.Clamp(point, area.Position, area.Position + area.Size));

    private static bool IsAnybodyAround(World world, int player, Vector2 point)
    {
        foreach (var enemies in PlayersManager.GetEnemies(player))
            foreach (var enemy in world.GetQuadTree(enemies).Enumerator(AreaAround(point)))
                if (CanBeMarked(enemy)) return true;
        return false;
    }

    private static TargetableBehaviour? FindFront(World world, int player, Vector2 point, Func<TargetableBehaviour, bool> counts)
    {
        TargetableBehaviour? front = null;
        var area = AreaAround(point);
        foreach (var enemies in PlayersManager.GetEnemies(player))
            foreach (var enemy in world.GetQuadTree(enemies).Enumerator(area))
            {
                if (front != null && enemy.GetPosition().Y >= front.GetPosition().Y) continue;
                if (counts(enemy) && IsTouched(enemy, point)) front = enemy;
            }
        return front;
    }
}
