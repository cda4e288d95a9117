/*
 * Narrows the inherited healing search by installing itself as its validator in OnCreate. A target
 * without a PeripheralUnitScript is refused, as is any other peripheral type.
 */
using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Enemies;

/// <summary>Only repairs the slavebots around it.</summary>
public sealed class PeripheralSystemMonitorHealing : UnitHealingActionBehaviour, TargetSearcherValidator
{
    public bool IsValidTarget(TargetableBehaviour target) =>
        target.Get<PeripheralUnitScript>() is { } machine && machine.peripheralType == PeripheralType.SLAVEBOT;

    protected override void OnCreate()
    {
        base.OnCreate();
        searcherParams.validator = this;
    }
}
