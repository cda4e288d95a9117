using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Units;

namespace Quellmarch.Battlefield;

/// <summary>Brings a flying unit that left the world back to where it last was inside.</summary>
public class FlyingUnitRelocateInsideScreen : ActionBehaviour
{
    /// <summary>Added to the height of the body.</summary>
    [Authored] private float extraOffset;

    private readonly Accumulator relocateCooldown = new() { total = 1 };
    private TargetableBehaviour? targetable;
    private NavMovementBehaviour? movement;
    private World? world;
    private Bounds worldBounds;
    private Vector2 lastValidPosition;

    public override void RunPassive()
    {
        relocateCooldown.Increase(Time.Delta);
        if (IsInside()) lastValidPosition = targetable!.GetPosition();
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
        if (movement.IsMoving() || !relocateCooldown.IsFull()) return false;
        relocateCooldown.Reset();
        return isActive = !IsInside() && movement.SetDestination(lastValidPosition);
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        if (movement != null) movement.StandStill();
    }

    protected override void OnCreate()
    {
        targetable = Get<TargetableBehaviour>();
        world = UniqueGameObjects.GetWorld();
    }

    protected override void OnEnable() => movement = Get<NavMovementBehaviour>();

    protected override void OnStart()
    {
        if (world != null) worldBounds = world.GetWorldBounds();
        lastValidPosition = Transform.Position.ToVector2();
    }

    // Without a world there is no outside.
    private bool IsInside()
    {
        if (world == null || targetable == null) return true;
        var body = targetable.GetTargetPoint() + new Vector2(0, extraOffset);
        return worldBounds.Contains(new Vector3(body, worldBounds.Center.Z));
    }
}
