using Quellmarch.Battlefield;

namespace Quellmarch.Structures;

/// <summary>Sight at a place that can be turned on and off.</summary>
public sealed class SwitchableVisionScript : SwitchableScript
{
    /// <summary>On the same object or below it, if it isn't set.</summary>
    public UnitVisionScript? vision;

    protected override void OnTurnedOn() => vision!.Enabled = true;

    protected override void OnTurnedOff() => vision!.Enabled = false;

    protected override void OnCreate()
    {
        if (vision == null) vision = GetInChildren<UnitVisionScript>();
    }

    protected override void OnStart() => state = vision!.Enabled ? SwitchState.TurnedOn : SwitchState.TurnedOff;
}
