/*
 * Reads a player's energy, army value, command points and squads out of the world and returns them
 * as small records. Each call passes the name to the world anew, so a view holds the numbers of
 * that moment. GetSquadsView goes through the player's units and sorts those that are squads into
 * an array by type.
 */
using Quellmarch.Battlefield;
using Quellmarch.Heroes;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

internal readonly record struct EnergyView(float current, float total);

internal readonly record struct PlayerView(float armyValue, int currentCommandPoints, int totalCommandPoints);

internal readonly record struct SquadsView(int[] squadsByType);

/// <summary>A player's units and resources in numbers.</summary>
internal sealed class WorldView(World world)
{
    private const int KindsOfSquads = 10;

    private readonly List<TargetableBehaviour> units = [];

    public EnergyView GetEnergy(string playerName)
    {
        // Unlike GetArmyValue, this needs a player who exists and has a PlayerEnergyScript.
        var energy = world.GetPlayerController(playerName)!.Get<PlayerEnergyScript>()!;
        return new EnergyView(energy.GetCurrentEnergy(), energy.GetTotalEnergy());
    }

    /// <summary>All values are 0 if there is no such player.</summary>
    public PlayerView GetArmyValue(string playerName)
    {
        var player = world.GetPlayerController(playerName);
        return player == null ? default : new PlayerView(player.GetArmyValue(), player.currentCommandPoints, player.totalCommandPoints);
    }

    public SquadsView GetSquadsView(string playerName)
    {
        var squadsByType = new int[KindsOfSquads];
        units.Clear();
        world.CollectPlayerUnits(playerName, units);
        foreach (var unit in units)
        {
            var squad = unit.Get<SquadBehaviour>();
            if (squad == null) continue;
            // Index 0 is a flag, not a count: one living hero outside the recall state sets it to
            // 1, and a second one leaves it at 1.
            if (squad is HeroSquadBehaviour { inRecallState: false } hero && IsAlive(hero.GetHeroUnit())) squadsByType[0] = 1;
            // The number of the type is the index, so it has to stay below KindsOfSquads.
            if (squad.internalSquadType is not (SquadType.NONE or SquadType.OTHER)) squadsByType[(int)squad.internalSquadType]++;
        }
        return new SquadsView(squadsByType);
    }

    private static bool IsAlive(SceneObject? hero) => hero != null && hero.Get<HealthBehaviour>() is { } health && health.IsAlive();
}
