using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>The turret of a moving unit. Without a target, it faces forward or looks around.</summary>
internal sealed class TowerShipScript : Component
{
    private const float Ahead = 50;

    private static readonly Range aroundDistance = new() { minRange = 50, maxRange = 100 }, allAround = new() { maxRange = 360 };

    public readonly Range randomTime = new() { minRange = 4, maxRange = 6 };

    private readonly Accumulator randomLookAtCooldown = new() { total = 5 };
    private RotationTrackingBehaviour rotationTracking = null!;
    private NavMovementBehaviour? movement;
    private RangeAttack? rangeAttack;
    private RangeAttackLaserGunBehaviour? laserAttack;

    private AttackTarget? Target => Exists(rangeAttack) ? rangeAttack.GetAttackTarget() : laserAttack == null ? null : laserAttack.GetAttackTarget();

    protected override void OnCreate()
    {
        rotationTracking = GetInChildren<RotationTrackingBehaviour>()!;
        movement = GetInChildren<NavMovementBehaviour>();
        rangeAttack = GetInChildren<RangeAttack>();
        laserAttack = GetInChildren<RangeAttackLaserGunBehaviour>();
    }

    protected override void OnLateFrame()
    {
        if (Target is { } target && target.HasTarget()) randomLookAtCooldown.Reset(); // the attack aims by itself
        else if (movement != null && movement.IsMoving()) LookAhead(movement);
        else if (randomLookAtCooldown.CallOnFull(Time.Delta, LookAbout)) randomLookAtCooldown.total = randomTime.Random();
    }

    private void LookAhead(NavMovementBehaviour hull)
    {
        rotationTracking.SetPointToPosition(hull.Transform.Position.ToVector2() + Vector2.Normalize(hull.GetCurrentVelocity()) * Ahead);
        randomLookAtCooldown.Reset();
    }

    private void LookAbout() => rotationTracking.SetTargetPosition(Transform.Position.ToVector2() + Utils.RandomizePositionInCircle(aroundDistance, allAround));
}
