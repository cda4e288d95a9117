using Quellmarch.Units;

namespace Quellmarch.Combat;

/// <summary>The two muzzle flashes of a rotating minigun. Their positions are for a gun that points down.</summary>
public sealed class MinigunFireBehaviour : Component
{
    public ActionBehaviour? rangeAttack;
    public RotationTrackingBehaviour rotationTracking = null!;
    public Transform gun = null!;
    public Transform fireLeft = null!;
    public Transform fireRight = null!;
    public float rangeMultiplier = Utils.RANGE_MULTIPLIER;

    /// <summary>Rotates the flashes toward the target instead of using the gun's direction.</summary>
    [Authored] private bool pointToTarget;
    [Authored] private bool zOffsetFromLocalPosition;

    private TurningPart left, right;

    protected override void OnStart()
    {
        left = new TurningPart(fireLeft, rangeMultiplier);
        right = new TurningPart(fireRight, rangeMultiplier);
    }

    protected override void OnPhysicsStep()
    {
        var isShooting = rangeAttack != null && rangeAttack.Enabled && rangeAttack.isActive;
        Show(isShooting);
        if (!isShooting) return;
        var angle = rotationTracking.GetTruncatedCurrentAngle(rotationTracking.currentAngle);
        left.Turn(angle, gun.LocalPosition.Z, zOffsetFromLocalPosition);
        right.Turn(angle, gun.LocalPosition.Z, zOffsetFromLocalPosition);
        PointFlash(fireLeft, angle);
        PointFlash(fireRight, angle);
    }

    protected override void OnDisable() => Show(false);

    private void Show(bool visible)
    {
        fireLeft.Object.SetActive(visible);
        fireRight.Object.SetActive(visible);
    }

    private void PointFlash(Transform flash, float angle)
    {
        if (pointToTarget && rangeAttack is RangeAttack attack)
        {
            var aim = attack.GetAttackTarget().GetTargetPosition().ProjectFrom3d();
            flash.Angle = float.RadiansToDegrees((aim - flash.Position.ToVector2()).CCPToAngle());
        }
        else flash.LocalAngle = angle;
    }
}
