using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Stages;

/// <summary>Ends the fighting during a film, for one player at a time.</summary>
public static class CinematicTruce
{
    public static void MakeAllPlayerStructureNotTargetable(string playerName)
    {
        foreach (var structure in GetUnits(playerName, TargetType.Structure))
            if (structure.health != null) structure.health.Enabled = false;
    }

    public static void MakeAllPlayerStructureCantAttack(string playerName)
    {
        foreach (var structure in GetUnits(playerName, TargetType.Structure)) structure.canAttack = false;
    }

    /// <summary>Doesn't destroy their structures.</summary>
    public static void DestroyAllPlayerEnemiesUnits(string playerName)
    {
        var player = UniqueGameObjects.GetWorld()!.GetPlayerController(playerName);
        if (player == null) return;
        foreach (var enemy in player.EnemyPlayers)
            foreach (var unit in GetUnits(enemy, TargetType.Unit)) PoolManager.ReturnToPoolOrDestroy(unit.Object);
    }

    private static List<TargetableBehaviour> GetUnits(string playerName, TargetType type) =>
        UniqueGameObjects.GetWorld()!.GetPlayerUnits(playerName).FindAll(unit => unit.targetType == type);
}
