using Quellmarch.Battlefield;
using Quellmarch.Foundation;

namespace Quellmarch.Scripting;

/// <summary>A way to lose a stage. Its director asks it all the time.</summary>
public interface CustomDefeatCondition
{
    void Check(TriggerLogic triggerLogic);

    /// <summary>For good.</summary>
    void DeactivateCondition();
}

/// <summary>The stage is lost with the last of the player's people. Who never had any can't lose them.</summary>
public sealed class AllUnitLostDefeatCondition : CustomDefeatCondition
{
    private readonly World? world = UniqueGameObjects.GetWorld();
    private bool enabled = true, hadUnits;

    public void Check(TriggerLogic triggerLogic)
    {
        if (!enabled || world == null) return;
        var hasUnits = HasUnits(world) || IsSomebodyArriving(world);
        hadUnits |= hasUnits;
        if (hasUnits || !hadUnits) return;
        GenericLogic.Defeat();
        triggerLogic.Enabled = false;
    }

    public void DeactivateCondition() => enabled = false;

    private static bool HasUnits(World world)
    {
        foreach (var unit in world.GetPlayerUnits(Players.PLAYER_0))
            if (unit.UnitWeight > 0 && unit.health != null && unit.health.IsAlive()) return true;
        return false;
    }

    private static bool IsSomebodyArriving(World world)
    {
        foreach (var squad in world.GetSquads())
            foreach (var slot in squad.squadSlots)
                if (slot.isArriving) return true;
        return false;
    }
}
