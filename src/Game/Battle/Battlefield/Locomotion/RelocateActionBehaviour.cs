using Quellmarch.Units;

namespace Quellmarch.Battlefield;

/// <summary>Checks once per second whether a resting unit is in a good position, and otherwise sends it to a better one.</summary>
public abstract class RelocateActionBehaviour : ActionBehaviour
{
    protected TargetableBehaviour? targetable;
    protected World? world;

    private readonly Accumulator relocateCooldown = new() { total = 1 };
    private NavMovementBehaviour? movement;

    public override void RunPassive()
    {
        if (movement != null) relocateCooldown.Increase(Time.Delta);
    }

    public override bool Run()
    {
        if (movement == null) return false;
        if (isActive)
        {
            if (movement.Move()) return true;
            StopRunning();
            return false;
        }
        if (!relocateCooldown.IsFull()) return false;
        relocateCooldown.Reset();
        return isActive = !movement.IsMoving() && SetOut(movement);
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        if (movement != null) movement.StandStill();
    }

    /// <summary>Returns true if the unit has a destination.</summary>
    protected abstract bool SetOut(NavMovementBehaviour movement);

    protected override void OnCreate()
    {
        targetable = Get<TargetableBehaviour>();
        world = UniqueGameObjects.GetWorld();
    }

    protected override void OnEnable() => movement = Get<NavMovementBehaviour>();
}
