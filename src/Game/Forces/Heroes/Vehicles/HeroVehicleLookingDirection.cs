using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Heroes;

/// <summary>
/// Turns a vehicle in the direction that it drives. The component that controls the vehicle has to call it. If there is no enemy in sight,
/// the gun follows after a moment.
/// </summary>
public sealed class HeroVehicleLookingDirection : Component
{
    private const float Ahead = 10;

    public NavMovementBehaviour movement = null!;
    public RotationTrackingBehaviour rotation = null!;
    public RotationTrackerConfig rotationTrackerConfig = new();
    public float minMovingTimeToRotate = .35f;

    private readonly RotationTracker _rotationTracker = new();
    private float _movingTime;

    public RotationTracker GetRotationTracker() => _rotationTracker;

    /// <summary>Turns the gun forward immediately.</summary>
    public void LookAhead() => rotation.SetCurrentAngle(_rotationTracker.CurrentAngle);

    public void UpdateLookingDirection()
    {
        _movingTime = rotation.IsTargeting ? 0 : _movingTime + Time.Delta;
        if (!movement.IsMoving()) return;
        var velocity = movement.GetCurrentVelocity();
        _rotationTracker.Update(float.RadiansToDegrees(velocity.CCPToAngle()), Time.Delta);
        if (_movingTime > minMovingTimeToRotate) rotation.SetPointToPosition(Transform.Position.ToVector2() + velocity * Ahead);
    }

    protected override void OnCreate() => _rotationTracker.Configure(rotationTrackerConfig);
}
