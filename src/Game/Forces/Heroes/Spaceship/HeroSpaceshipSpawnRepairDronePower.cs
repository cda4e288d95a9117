namespace Quellmarch.Heroes;

/// <summary>Sends out the robot that repairs the ship.</summary>
public sealed class HeroSpaceshipSpawnRepairDronePower : HeroPowerBehaviour
{
    [Authored] private HeroSpaceshipDroneRepairAction _droneAction = null!;

    public override bool InvokeSpecial(HeroPowerHandler? handler)
    {
        _droneAction.StartDrone();
        base.InvokeSpecial(handler);
        OnPowerCompleted();
        return true;
    }
}
