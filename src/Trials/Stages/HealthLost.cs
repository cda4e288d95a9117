using Quellmarch.Battlefield;

namespace Quellmarch.Developer;

/// <summary>Measures what these players lose from one look to the next, in whole squads and buildings. Wounds count, even if they heal later.</summary>
internal sealed class HealthLost(params string[] players)
{
    private readonly Dictionary<TargetableBehaviour, (float Health, float Weight)> known = [];

    /// <summary>Guns from orbit leave after a while. True if that is no loss.</summary>
    public bool MayLeave { private get; init; }

    public float Look(World world)
    {
        var lost = 0f;
        var units = players.SelectMany(world.GetPlayerUnits).ToHashSet();
        foreach (var (unit, (health, weight)) in known)
        {
            if (unit.health == null || unit.health.IsForcedKill) continue; // sold, called home
            var isHere = units.Contains(unit);
            if (MayLeave && !isHere && unit.IsAlive() && unit.playerName != Players.PLAYER_1) continue;
            lost += weight * Math.Max(0, health - (isHere ? unit.health.GetFactor() : 0));
        }
        known.Clear();
        foreach (var unit in units)
            if (unit.health != null && unit.IsAlive()) known[unit] = (unit.health.GetFactor(), 1);
        foreach (var squad in world.GetSquads())
            foreach (var slot in squad.squadSlots)
                if (slot.unit != null && slot.unit.Get<TargetableBehaviour>() is { } soldier && known.TryGetValue(soldier, out var state))
                    known[soldier] = state with { Weight = 1f / squad.squadSlots.Count };
        return lost;
    }

    /// <summary>What is lost until the next look doesn't count.</summary>
    public void Forget() => known.Clear();
}
