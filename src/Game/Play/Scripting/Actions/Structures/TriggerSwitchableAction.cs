using Quellmarch.Structures;

namespace Quellmarch.Scripting;

/// <summary>Turns a switch.</summary>
public sealed class TriggerSwitchableAction : TriggerAction
{
    public SwitchableScript switchableReference;
    public bool turnOn = true;

    public override string ActionName => switchableReference == null
        ? "TurnSwitchable(not configured)" : $"TurnSwitchable({switchableReference.Object.Name}, {(turnOn ? "On" : "Off")})";

    public override bool Perform()
    {
        if (switchableReference == null) return GiveUp("Switchable");
        switchableReference.Turn(turnOn);
        return true;
    }
}
