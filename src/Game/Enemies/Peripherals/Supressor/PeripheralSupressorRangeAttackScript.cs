using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Enemies;

/// <summary>One heavy shot from where the gun points. Each supressor has a victim of its own.</summary>
public class PeripheralSupressorRangeAttackScript : RangeAttackBehaviourWithReloadAndProjectile
{
    /// <summary>Shown on the target beside the hit of the projectile.</summary>
    public ProjectileHitConfiguration hitConfiguration = new();

    /// <summary>Leaves alone whom another one has chosen.</summary>
    public bool markTargetUnique = true;

    private RotationTrackingAnimatedBehaviour gun = null!; // from its creation on
    private PeripheralSupressorAimTargetScript? aimScript;

    public override void FindClosestTarget()
    {
        base.FindClosestTarget();
        if (!Claim(GetTarget())) LoseTarget();
    }

    /// <summary>False if another one aims at it.</summary>
    public bool Claim(TargetableBehaviour? target) =>
        !markTargetUnique || target == null || targetable == null || PeripheralSupressorTargetModifier.Claim(targetable, target);

    /// <summary>The muzzle, with its height.</summary>
    public Vector3 GetOriginWithOffset() => ApplyRangeAttackOffset(GetOrigin(), GetDestination(), Vector3.Zero);

    /// <summary>The gun was turned while it aimed.</summary>
    public override bool IsTargetInFireAngle() => true;

    /// <summary>Only in its hole.</summary>
    public override bool ShouldReload() => Enabled && base.ShouldReload();

    public override void OnConfiguration(Configuration configuration)
    {
        base.OnConfiguration(configuration);
        markTargetUnique = configuration.GetBool("markTargetUnique", true);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        gun = Get<RotationTrackingAnimatedBehaviour>()!;
        aimScript = Get<PeripheralSupressorAimTargetScript>();
        targetSearcher.IsBetterTargetThanPreviousFn = IsBetterTargetThanPrevious;
    }

    /// <summary>Who aims gets his targets from there.</summary>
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
