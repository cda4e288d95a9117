using Quellmarch.Battlefield;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>Ends the fighting during a film.</summary>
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

    /// <summary>
    /// Both sides stand still and don't attack, including units that arrive during the film. Afterwards the battle goes on: everybody continues on
    /// his way. Actors of the film that aren't targets can move.
    /// </summary>
    public static IEnumerator<Wait> LastUntilFilmEnds(TriggerLogic director)
    {
        var world = UniqueGameObjects.GetWorld()!;
        var resting = new List<TargetableBehaviour>();
        world.isTruce = true;
        while (director.InCinematicMode)
        {
            foreach (var player in (ReadOnlySpan<string>)[Players.PLAYER_0, Players.PLAYER_1])
                foreach (var unit in world.GetPlayerUnits(player))
                {
                    if (!unit.canAttack) continue;
                    unit.canAttack = false;
                    resting.Add(unit);
                }
            yield return Wait.Frame;
        }
        world.isTruce = false;
        foreach (var unit in resting) unit.canAttack = true;
    }

    private static List<TargetableBehaviour> GetUnits(string playerName, TargetType type) =>
        UniqueGameObjects.GetWorld()!.GetPlayerUnits(playerName).FindAll(unit => unit.targetType == type);
}
