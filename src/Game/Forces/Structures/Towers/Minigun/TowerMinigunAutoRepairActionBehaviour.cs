using Quellmarch.Engine.Content;
using Quellmarch.Battlefield;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Structures;

/// <summary>Stops firing to launch a repair drone when there is enough damage.</summary>
[Requires(typeof(TowerSpecialsController))]
[Requires(typeof(HealthBehaviour))]
public sealed class TowerMinigunAutoRepairActionBehaviour : ActionBehaviour, Poolable, IConfigurationReceiver
{
    public const int SPECIAL_REPAIR = 0;

    public TowerMinigunDroneController dronController = null!;

    private TowerSpecialsController specialsController = null!;
    private HealthBehaviour health = null!;
    private float healthIncrement = 200, minIncrementPercentage = 1;
    private bool repairing;

    public void UpgradeSpecialAutoRepair(Configuration special, int level)
    {
        healthIncrement = special.GetFloatFromArray("healthIncrement", level);
        minIncrementPercentage = special.GetFloatFromArray("minIncrementPercentageToRepair", level);
    }

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_SPECIAL_ATTACK_1;

    public override bool Run()
    {
        if (isActive || repairing || !health.IsAlive() || specialsController.GetAvailableSpecial() != SPECIAL_REPAIR) return isActive;
        if (health.GetMissingHealth() < healthIncrement * minIncrementPercentage)
        {
            specialsController.MoveLastSpecialNext();
            return false;
        }
        isActive = repairing = true;
        dronController.SpawnDron(health, healthIncrement, StopRunning);
        return isActive;
    }

    /// <summary>The drone continues without this action. The special starts to recharge now, and again when the repair ends.</summary>
    public override void OnStopRunning()
    {
        base.OnStopRunning();
        if (repairing) EndRepair();
    }

    public void OnConfiguration(Configuration configuration)
    {
        if (configuration.GetConfiguration("special1", null) is { } special) UpgradeSpecialAutoRepair(special, 0);
    }

    public void OnPooled() => repairing = false;

    protected override void OnCreate()
    {
        specialsController = Get<TowerSpecialsController>()!;
        health = Get<HealthBehaviour>()!;
        dronController.EventRepairCompleted.Add(_ => EndRepair());
    }

    private void EndRepair()
    {
        repairing = false;
        specialsController.ConsumeSpecial(SPECIAL_REPAIR);
    }
}
