using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Enemies;

/// <summary>A single heavy shot in the direction of the gun. Each supressor has its own victim.</summary>
public sealed partial class PeripheralSupressorRangeAttackScript : RangeAttackBehaviourWithReloadAndProjectile
{
    /// <summary>Shown on the target in addition to the projectile's hit.</summary>
    public ProjectileHitConfiguration hitConfiguration = new();

    /// <summary>If true, it ignores units that a different supressor has chosen.</summary>
    [Setting("markTargetUnique", true)] public bool markTargetUnique = true;

    private RotationTrackingAnimatedBehaviour gun = null!;
    private PeripheralSupressorAimTargetScript? aimScript;

    public override void FindClosestTarget()
    {
        base.FindClosestTarget();
        if (!Claim(GetTarget())) LoseTarget();
    }

    /// <summary>False if a different supressor is aiming at the target.</summary>
    public bool Claim(TargetableBehaviour? target) =>
        !markTargetUnique || target == null || targetable == null || PeripheralSupressorTargetModifier.Claim(targetable, target);

    /// <summary>The position of the muzzle, including its height.</summary>
    public Vector3 GetOriginWithOffset() => ApplyRangeAttackOffset(GetOrigin(), GetDestination(), Vector3.Zero);

    /// <summary>Always true, because the gun was turned while it was aiming.</summary>
    public override bool IsTargetInFireAngle() => true;

    /// <summary>It only reloads while it is dug in.</summary>
    public override bool ShouldReload() => Enabled && base.ShouldReload();

    protected override void OnCreate()
    {
        base.OnCreate();
        gun = Get<RotationTrackingAnimatedBehaviour>()!;
        aimScript = Get<PeripheralSupressorAimTargetScript>();
        targetSearcher.IsBetterTargetThanPreviousFn = IsBetterTargetThanPrevious;
    }

    /// <summary>While the aiming script is on, it chooses the targets.</summary>
    protected override bool ShouldFindTarget() => aimScript == null || !aimScript.Enabled;

    protected override bool ShouldLoseTargetIfCantAttackOnRunPassive() => false;

    protected override Vector3 ApplyRangeAttackOffset(Vector3 origin, Vector3 destination, Vector3 projectileOffset) =>
        gun.LastClip == null ? base.ApplyRangeAttackOffset(origin, destination, projectileOffset) : origin + gun.GetMuzzle();

    protected override void OnProjectileFired(SceneObject projectile, Vector3 origin, Vector3 destination)
    {
        base.OnProjectileFired(projectile, origin, destination);
        if (hitConfiguration.hitTemplate == null) return;
        var shown = PoolManager.Spawn(hitConfiguration.hitTemplate);
        if (shown == null) return;
        var hit = shown.Get<ProjectileHitScript>()!;
        hit.Configure(hitConfiguration);
        hit.Hit(destination, GetTarget(), Vector2.UnitX, hitOnTarget: false, hitOnGround: false, rotateToDirection: false, Layer.LayerName.Entities);
    }

    private int IsBetterTargetThanPrevious(float firstDistance, float secondDistance, TargetableBehaviour first, TargetableBehaviour second) =>
        IsTaken(first).CompareTo(IsTaken(second));

    private bool IsTaken(TargetableBehaviour target) =>
        markTargetUnique && targetable != null && PeripheralSupressorTargetModifier.IsTakenByAnother(targetable, target);
}
