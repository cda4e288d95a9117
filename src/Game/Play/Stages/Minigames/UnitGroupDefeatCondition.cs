using Quellmarch.Battlefield;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>The stage is lost when the whole group has died. Members that come back to life later no longer count.</summary>
public sealed class UnitGroupDefeatCondition : CustomDefeatCondition
{
    private readonly List<TargetableBehaviour> targetables = [];
    private int aliveUnits;
    private bool isActive;

    public int AliveUnits => aliveUnits;

    public void Configure(List<TargetableBehaviour> units)
    {
        DeactivateCondition();
        foreach (var unit in units)
        {
            if (unit.health == null || !unit.health.IsAlive()) continue;
            unit.health.EventDeath.Add(HandleUnitDeath);
            targetables.Add(unit);
        }
        (isActive, aliveUnits) = (true, targetables.Count);
    }

    public void Check(TriggerLogic triggerLogic)
    {
        if (!isActive || aliveUnits > 0) return;
        GenericLogic.Defeat();
        triggerLogic.Enabled = false;
    }

    public void DeactivateCondition()
    {
        foreach (var unit in targetables)
            if (unit != null) unit.health!.EventDeath.Remove(HandleUnitDeath);
        targetables.Clear();
        (isActive, aliveUnits) = (false, 0);
    }

    private void HandleUnitDeath(HealthBehaviour health)
    {
        health.EventDeath.Remove(HandleUnitDeath);
        aliveUnits--;
        targetables.RemoveAll(unit => unit.health == health);
    }
}
