using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Units;

namespace Quellmarch.Battlefield;

/// <summary>Brings a flying unit that left the world back to where it last was inside.</summary>
public class FlyingUnitRelocateInsideScreen : ActionBehaviour
{
    /// <summary>Added to the height of the body.</summary>
    [Authored] private float _extraOffset;

    private readonly Accumulator _relocateCooldown = new() { total = 1 };
    private TargetableBehaviour? _targetable;
    private NavMovementBehaviour? movement;
    private World? _world;
    private Bounds worldBounds;
    private Vector2 _lastValidPosition;

    public override void RunPassive()
    {
        _relocateCooldown.Increase(Time.Delta);
        if (IsInside()) _lastValidPosition = _targetable!.GetPosition();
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
        if (movement.IsMoving() || !_relocateCooldown.IsFull()) return false;
        _relocateCooldown.Reset();
        return isActive = !IsInside() && movement.SetDestination(_lastValidPosition);
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        if (movement != null) movement.StandStill();
    }

    protected override void OnCreate()
    {
        _targetable = Get<TargetableBehaviour>();
        _world = UniqueGameObjects.GetWorld();
    }

    protected override void OnEnable() => movement = Get<NavMovementBehaviour>();

    protected override void OnStart()
    {
        if (_world != null) worldBounds = _world.GetWorldBounds();
        _lastValidPosition = Transform.Position.ToVector2();
    }

    // Without a world there is no outside.
    private bool IsInside()
    {
        if (_world == null || _targetable == null) return true;
        var body = _targetable.GetTargetPoint() + new Vector2(0, _extraOffset);
        return worldBounds.Contains(new Vector3(body, worldBounds.Center.Z));
    }
}
