using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>Glides instead of walking: the ship accelerates, slows down before it arrives, and drifts around its position while it attacks.</summary>
public sealed partial class HeroSpaceshipController : Component, HeroEvents, Stuneable
{
    [Authored] private RotationTrackingBehaviour _rotationTracking = null!;
    [Authored] private MovementBehaviour _movement = null!;
    [Authored] private NavMovementBehaviour _navMovement = null!;
    [Authored] private ChangeRallyPointBehaviour? _changeRallyPoint;
    [Authored] private HeroSpaceshipControllerAsset _controllerData = null!;
    [Authored] private HeroSpaceshipHeavygunAbility _heavyGunAbility = null!;
    [Authored] private RangeAttackBehaviour _rangeAttack = null!;
    [Authored] private HeroVehicleLookingDirection _vehicleLookingDirection = null!;
    [Authored] private HeroSpaceshipSpawnAction _spawnAction = null!;

    private readonly List<AttachPoint> _attachPoints = [];
    private readonly Accumulator _randomPositionCooldown = new();
    private HealthBehaviour? health;
    private Vector2 _attackCenter;
    private bool _attackMovementEnabled, _isAttackingNotMoving;
    private bool _recalled; // also true while it is stunned or dead
    [Setting("movement.speed?")] private float _movementSpeed;
    private float _currentSpeed;

    public void OnHeroDeploy() => _spawnAction.StartRunning();

    public void OnHeroDeployCompleted()
    {
        _recalled = false;
        _vehicleLookingDirection.LookAhead();
    }

    public void OnHeroRecall()
    {
        _spawnAction.StopRunning();
        Idle();
    }

    public void Stun() => Idle();

    public void RemoveStun() => _recalled = false;

    /// <summary>The ship stays where it is.</summary>
    public void ResetMovementLogic()
    {
        _navMovement.SetDestination(Transform.Position.ToVector2());
        OnRallyPointChanged(default);
    }

    public void OnRallyPointReached(SceneObject unit, ChangeRallyPointBehaviourBase rallyPoint) => _attackMovementEnabled = true;

    public void OnRallyPointChanged(Vector2 to)
    {
        _attackMovementEnabled = _isAttackingNotMoving = false;
        _randomPositionCooldown.Reset();
    }

    public void OnHeroDeath(HealthBehaviour health) => Idle();

    protected override void OnCreate()
    {
        Object.GetAllInChildren(_attachPoints, includeInactive: true);
        health = Get<HealthBehaviour>();
        if (health != null) health.EventDeath.Add(OnHeroDeath);
        if (_changeRallyPoint == null) return;
        _changeRallyPoint.EventRallyPointReached.Add(OnRallyPointReached);
        _changeRallyPoint.RallyPointChanged.Add(OnRallyPointChanged);
    }

    protected override void OnDestroy()
    {
        if (health != null) health.EventDeath.Remove(OnHeroDeath);
        if (_changeRallyPoint == null) return;
        _changeRallyPoint.EventRallyPointReached.Remove(OnRallyPointReached);
        _changeRallyPoint.RallyPointChanged.Remove(OnRallyPointChanged);
    }

    protected override void OnPhysicsStep()
    {
        if (_recalled) return;
        var aims = _heavyGunAbility.isActive;
        if (!aims) _vehicleLookingDirection.UpdateLookingDirection();
        _rangeAttack.Enabled = !aims;
        _heavyGunAbility.CanAttack = true;
        foreach (var point in _attachPoints) point.SetAngle(_rotationTracking.currentAngle);
        Accelerate();
        if (_attackMovementEnabled && !aims) Hover();
    }

    private void Idle()
    {
        _recalled = true;
        _heavyGunAbility.CanAttack = false; // otherwise it would continue to mark enemies
        ResetMovementLogic();
        if (_heavyGunAbility.isActive) _heavyGunAbility.StopRunning(); // in flight, it isn't the running action that is interrupted
    }

    private void Accelerate()
    {
        var (target, rate) = (_navMovement.IsMoving() ? 1f : 0, _controllerData.acceleration);
        if (target > 0 && IsNearDestination(_controllerData.slowDistance))
            (target, rate) = (_controllerData.decelerationTargetSpeed, _controllerData.deceleration);
        _currentSpeed = float.Lerp(_currentSpeed, target, Math.Clamp(rate * Time.Delta, 0, 1));
        (_movement.Speed, _movement.momentum) = (_movementSpeed, _currentSpeed);
    }

    private void Hover()
    {
        if (!_rotationTracking.IsTargeting) return;
        if (!_isAttackingNotMoving)
        {
            if (!IsNearDestination(_controllerData.attackMovementDestinationDistance)) return;
            _attackCenter = _navMovement.GetDestination();
            _isAttackingNotMoving = true;
        }
        _randomPositionCooldown.total = _controllerData.randomPositionTime;
        _randomPositionCooldown.Increase(Time.Delta);
        if (!_randomPositionCooldown.IsFull()) return;
        _navMovement.SetDestination(_attackCenter
            + Utils.RandomizePositionInCircle(_controllerData.attackMovementMinRange, _controllerData.attackMovementMaxRange));
        _randomPositionCooldown.Reset();
    }

    private bool IsNearDestination(float distance) =>
        Utils.DistancePerspectiveSqr(Transform.Position.ToVector2(), _navMovement.GetDestination()) < distance * distance;
}
