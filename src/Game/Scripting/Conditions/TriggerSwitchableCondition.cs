using Quellmarch.Structures;

namespace Quellmarch.Scripting;

/// <summary>Whether a switch is on, or off. While it turns it is neither.</summary>
public class TriggerSwitchableCondition : TriggerCondition
{
    public SwitchableScript switchableReference;
    public bool turnedOn = true;

    public override string ConditionName => switchableReference == null
        ? "IsSwitchable(not configured)" : $"IsSwitchable({switchableReference.Object.Name}, {turnedOn})";

    public override bool Evaluate() => switchableReference != null && switchableReference.state == (turnedOn ? SwitchState.TurnedOn : SwitchState.TurnedOff);
}
