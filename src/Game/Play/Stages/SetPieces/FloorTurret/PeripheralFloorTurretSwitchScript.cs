using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Structures;

namespace Quellmarch.Stages;

/// <summary>Makes a floor turret change sides.</summary>
[Requires(typeof(PeripheralFloorTurretScript))]
public sealed class PeripheralFloorTurretSwitchScript : SwitchableScript, Poolable
{
    public bool startDeactivated;

    private PeripheralFloorTurretScript turretScript = null!;

    public void OnSpawned()
    {
        if (turretScript != null) Begin(); // when it was last used, it may have changed sides
    }

    protected override void OnStart()
    {
        turretScript = Get<PeripheralFloorTurretScript>()!;
        Get<HealthBehaviour>()?.EventDeath.Add(HandleDeath);
        Begin();
    }

    protected override void OnTurnedOn() => turretScript.Activate();

    protected override void OnTurnedOff() => turretScript.Deactivate();

    private void Begin()
    {
        state = startDeactivated ? SwitchState.TurnedOff : SwitchState.TurnedOn;
        if (startDeactivated) turretScript.StartDeactivated();
        else turretScript.StartActivated();
    }

    private void HandleDeath(HealthBehaviour dead)
    {
        if (GetIndicator() is { Exists: true } indicator) indicator.Hide();
    }
}
