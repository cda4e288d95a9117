using Quellmarch.Structures;

namespace Quellmarch.Scripting;

/// <summary>Holds while a switch is on, or while it is off. A switch that is still turning is neither.</summary>
public sealed class TriggerSwitchableCondition : TriggerCondition
{
    public SwitchableScript switchableReference;
    public bool turnedOn = true;

    public override string ConditionName => switchableReference == null
        ? "IsSwitchable(not configured)" : $"IsSwitchable({switchableReference.Object.Name}, {turnedOn})";

    public override bool Evaluate() => switchableReference != null && switchableReference.IsTurned(turnedOn);
}
