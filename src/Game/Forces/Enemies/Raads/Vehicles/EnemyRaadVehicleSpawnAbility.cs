using Quellmarch.Battlefield;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>Shows how a vehicle appears. Until it is there, no one can hurt it or get in.</summary>
public sealed class EnemyRaadVehicleSpawnAbility : ActionBehaviour, AnimatedAbility
{
    public AbilityAnimationDelegateBase abilityAnimation = null!;

    private readonly Untouchable untouchable = new();
    private EnemyRaadVehicleBehaviour? vehicle;
    private bool executePending;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_POST_DISABLE_1;

    /// <summary>
    /// As an action, it only starts in the next step, but the animation starts immediately. Otherwise the finished vehicle would be visible
    /// for a moment.
    /// </summary>
    public void StartSpawn()
    {
        executePending = true;
        if (!untouchable.IsOn)
        {
            untouchable.Begin(Get<TargetableBehaviour>()!);
            if (vehicle != null) vehicle.CanBePilot = false;
        }
        abilityAnimation.PlayStart(this);
    }

    public override void RunPassive()
    {
        if (executePending && Exists(actions)) actions.StopRunningAction(this);
    }

    public override bool Run()
    {
        if (executePending) (isActive, executePending) = (true, false);
        return isActive;
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        if (!executePending) End();
    }

    public void StartCompleted() => abilityAnimation.PlayMiddle(this);

    public void MiddleCompleted() => abilityAnimation.PlayEnd(this);

    public void EndCompleted()
    {
        executePending = false;
        StopRunning();
    }

    public void OnActionEvent() { }

    protected override void OnCreate() => vehicle = Get<EnemyRaadVehicleBehaviour>();

    protected override void OnDisable()
    {
        executePending = false;
        End();
    }

    private void End()
    {
        if (!untouchable.IsOn) return;
        untouchable.End();
        if (vehicle != null) vehicle.CanBePilot = true;
        abilityAnimation.Stop();
    }
}
