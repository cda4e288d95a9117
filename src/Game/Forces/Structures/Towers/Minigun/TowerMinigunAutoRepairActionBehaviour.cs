using Quellmarch.Engine.Content;
using Quellmarch.Battlefield;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Structures;

/// <summary>Stops firing to launch a repair drone when there is enough damage.</summary>
[Requires(typeof(TowerSpecialsController))]
[Requires(typeof(HealthBehaviour))]
public sealed class TowerMinigunAutoRepairActionBehaviour : ActionBehaviour, IConfigurationReceiver
{
    public const int SPECIAL_REPAIR = 0;

    public TowerMinigunDroneController dronController = null!;

    private TowerSpecialsController specialsController = null!;
    private HealthBehaviour health = null!;
    private float healthIncrement = 200, minIncrementPercentage = 1;

    public void UpgradeSpecialAutoRepair(Configuration special, int level)
    {
        healthIncrement = special.GetFloatFromArray("healthIncrement", level);
        minIncrementPercentage = special.GetFloatFromArray("minIncrementPercentageToRepair", level);
    }

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_SPECIAL_ATTACK_1;

    public override bool Run()
    {
        if (isActive || !health.IsAlive() || specialsController.GetAvailableSpecial() != SPECIAL_REPAIR) return isActive;
        if (dronController.IsBusy || health.GetMissingHealth() < healthIncrement * minIncrementPercentage)
        {
            specialsController.MoveLastSpecialNext();
            return false;
        }
        isActive = true;
        specialsController.ConsumeSpecial(SPECIAL_REPAIR);
        dronController.SpawnDron(health, healthIncrement, StopRunning);
        return isActive;
    }

    public void OnConfiguration(Configuration configuration)
    {
        if (configuration.GetConfiguration("special1", null) is { } special) UpgradeSpecialAutoRepair(special, 0);
    }

    protected override void OnCreate()
    {
        specialsController = Get<TowerSpecialsController>()!;
        health = Get<HealthBehaviour>()!;
        dronController.EventRepairCompleted.Add(_ => RechargeAgain());
    }

    /// <summary>The special recharges from the launch on, and again from the end of the repair. If it is ready by then, a better one was bought.</summary>
    private void RechargeAgain()
    {
        if (!specialsController.IsSpecialReady(SPECIAL_REPAIR)) specialsController.ConsumeSpecial(SPECIAL_REPAIR);
    }
}
