using Quellmarch.Battlefield;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Combat;

/// <summary>Removes a unit that hasn't received any orders for a while.</summary>
public sealed partial class UnitSelfDestructOnIdleBehaviour : ActionBehaviour, Poolable
{
    [Setting("selfDestruct?.destroyTime?")] private readonly Accumulator idleTimeToDestroy = new() { total = 3 };
    private NavMovementBehaviour? movement;

    public void Moved() => idleTimeToDestroy.Reset();

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_POST_DISABLE_1;

    public override void RunPassive()
    {
        idleTimeToDestroy.Increase(Time.Delta);
        if (idleTimeToDestroy.IsFull()) PoolManager.ReturnToPoolOrDestroy(Object);
    }

    public override bool ShouldContinueActionsExecution() => true;

    public void OnPooled() => idleTimeToDestroy.Reset();

    protected override void OnEnable()
    {
        movement = Get<NavMovementBehaviour>();
        if (movement != null) movement.RaiseDestinationChangedEventHandler.Add(OnDestinationChanged);
    }

    protected override void OnDisable()
    {
        if (movement != null) movement.RaiseDestinationChangedEventHandler.Remove(OnDestinationChanged);
        movement = null;
    }

    private void OnDestinationChanged(Vector2 destination) => Moved();
}
