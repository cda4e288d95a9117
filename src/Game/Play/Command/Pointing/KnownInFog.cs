using Quellmarch.Battlefield;
using Quellmarch.Hud;

namespace Quellmarch.Command;

/// <summary>
/// The enemies in the fog that the player knows about, because the flag of a goal marks them or because he still sees what he remembers of them.
/// An order there is meant for them, while an order on anybody else in the fog mustn't reveal that there is somebody.
/// </summary>
internal static class KnownInFog
{
    // Often only the flag is visible there. A sign at the edge of the screen leads to its foot.
    private const float AtFlag = 60, FlagHeight = 90;

    private static readonly List<ObjectiveIndicatorScript> flags = [];

    public static TargetableBehaviour? Find(World world, int player, Vector2 point)
    {
        flags.Clear();
        SceneObject.FindAll(flags);
        foreach (var flag in flags)
        {
            if (!flag.IsShowing) continue;
            foreach (var enemies in PlayersManager.GetEnemies(player))
                foreach (var enemy in world.GetQuadTree(enemies).Enumerator(EnemiesUnderPointer.AreaAround(flag.MarkedPlace)))
                    if (flag.Marks(enemy) && enemy.IsAlive() && !enemy.IsSeen
                        && (IsAt(flag, point) || EnemiesUnderPointer.IsTouched(enemy, point))) return enemy;
        }
        foreach (var enemies in PlayersManager.GetEnemies(player))
            foreach (var enemy in world.GetQuadTree(enemies).Enumerator(EnemiesUnderPointer.AreaAround(point)))
                if (enemy.Get<FogLastViewConfiguratorScript>() is { } memory && memory.IsRememberedAt(point)) return enemy;
        return null;
    }

    private static bool IsAt(ObjectiveIndicatorScript flag, Vector2 point)
    {
        var way = point - flag.MarkedPlace;
        return (way - new Vector2(0, Math.Clamp(way.Y, 0, FlagHeight))).Length() < AtFlag;
    }
}
