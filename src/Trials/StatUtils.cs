using Quellmarch.Battlefield;

namespace Quellmarch.Developer;

/// <summary>Numbers for the developers' displays.</summary>
public static class StatUtils
{
    /// <summary>Counts everything with health that belongs to the player.</summary>
    public static int CountAliveUnits(string team)
    {
        var world = UniqueGameObjects.GetWorld();
        if (world == null) return 0;
        var count = 0;
        foreach (var unit in world.GetPlayerUnits(team))
            if (unit != null && unit.Get<HealthBehaviour>() != null) count++;
        return count;
    }
}
