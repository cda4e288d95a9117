using Quellmarch.Battlefield;

namespace Quellmarch.Structures;

/// <summary>Vision at a place that can be switched on and off.</summary>
public sealed class SwitchableVisionScript : SwitchableScript
{
    /// <summary>If none is set, the one on or below the same object is used.</summary>
    public UnitVisionScript? vision;

    protected override void OnTurnedOn() => vision!.Enabled = true;

    protected override void OnTurnedOff() => vision!.Enabled = false;

    protected override void OnCreate()
    {
        if (vision == null) vision = GetInChildren<UnitVisionScript>();
    }

    protected override void OnStart() => state = vision!.Enabled ? SwitchState.TurnedOn : SwitchState.TurnedOff;
}
