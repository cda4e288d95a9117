using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Structures;

namespace Quellmarch.Stages;

/// <summary>Turns a floor turret to the other side.</summary>
[Requires(typeof(PeripheralFloorTurretScript))]
public sealed class PeripheralFloorTurretSwitchScript : SwitchableScript
{
    public bool startDeactivated;

    private PeripheralFloorTurretScript turretScript = null!; // from the start on

    protected override void OnStart()
    {
        turretScript = Get<PeripheralFloorTurretScript>()!;
        state = startDeactivated ? SwitchState.TurnedOff : SwitchState.TurnedOn;
        if (startDeactivated) turretScript.StartDeactivated();
        else turretScript.StartActivated();
        if (Get<HealthBehaviour>() is var health && health != null) health.EventDeath.Add(HandleDeath);
    }

    protected override void OnTurnedOn() => turretScript.Activate();

    protected override void OnTurnedOff() => turretScript.Deactivate();

    private void HandleDeath(HealthBehaviour dead)
    {
        if (GetIndicator() is var indicator && indicator != null) indicator.Hide();
    }
}
