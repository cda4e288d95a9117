using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Squads;

namespace Quellmarch.Command;

/// <summary>Finds the enemy at a point, among those that the player can see. Only enemies nearby are checked, however many there are.</summary>
public static class EnemiesUnderPointer
{
    /// <summary>How far from the pointer the feet of a touched unit can be. The main nest is as wide as six soldiers.</summary>
    private const float Reach = 300;

    /// <summary>If there are several, returns the one in front.</summary>
    public static TargetableBehaviour? GetTouchedEnemy(this World world, PlayerControllerBase player, Vector2 point)
    {
        TargetableBehaviour? best = null;
        var area = AreaAround(point);
        foreach (var enemies in player.EnemyPlayers)
            foreach (var enemy in world.GetQuadTree(enemies).Enumerator(area))
            {
                if (best != null && enemy.GetPosition().Y >= best.GetPosition().Y) continue;
                if (CanBeMarked(enemy) && IsTouched(enemy, point)) best = enemy;
            }
        return best;
    }

    /// <summary>An enemy structure that the fog hides.</summary>
    public static TargetableBehaviour? GetUnseenStructure(this World world, PlayerControllerBase player, Vector2 point)
    {
        foreach (var enemies in player.EnemyPlayers)
            foreach (var enemy in world.GetQuadTree(enemies).Enumerator(AreaAround(point)))
                if (enemy.targetType == TargetType.Structure && enemy.Visible != null && !enemy.Visible.IsVisible() && IsTouched(enemy, point)) return enemy;
        return null;
    }

    /// <summary>The feet of everything that can be touched at this point are in this area.</summary>
    public static Bounds AreaAround(Vector2 point) => new(new Vector3(point, 0), 2 * new Vector3(Reach, Reach, 0));

    public static bool CanBeMarked(TargetableBehaviour enemy) =>
        enemy.IsTargetable() && enemy.IsSelectable() && (enemy.Visible == null || enemy.Visible.IsVisible());

    public static bool IsTouched(TargetableBehaviour enemy, Vector2 point) => IsTouched(enemy.Object, point);

    public static bool IsTouched(SceneObject enemy, Vector2 point)
    {
        var area = enemy.GetInChildren<TouchEvaluator>();
        return Exists(area) && area.EvaluateTouch(point);
    }
}
