using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Scripting;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Reproduces an old bug. The test ends silently, or with an error if the bug occurs again.</summary>
internal abstract class BugTestCaseScript : Component
{
    private const float Deadly = 10_000_000;

    /// <summary>Clears the pools, so that no unit has been used before.</summary>
    public void Configure()
    {
        PoolManager.Clear();
        PoolManager.defaultPoolCount = 1;
        PoolManager.poolingEnabled = true;
    }

    /// <summary>Starts the test, which then continues by itself.</summary>
    public abstract void Run();

    /// <summary>Kills all members that can be selected, in the same step.</summary>
    protected void KillSquad(SquadBehaviour squad)
    {
        var units = new List<UnitScript>();
        squad.CollectUnits(units);
        units.ForEach(Kill);
    }

    protected void Kill(UnitScript unit)
    {
        var damage = new DamageData(Object, Deadly, DamageType.True, RangeType.Ranged);
        unit.Get<HealthBehaviour>()!.doDamage(damage with { bleed = false });
    }

    /// <summary>Beams in a squad of rangers.</summary>
    protected static SquadBehaviour Deploy(Vector2 place = default) => GenericLogic.SpawnSquad(place, SquadType.ARMY_RANGER, doTeleportAnim: true)!;

    protected static void Expect(bool holds, string complaint)
    {
        if (!holds) throw new InvalidOperationException(complaint);
    }
}
