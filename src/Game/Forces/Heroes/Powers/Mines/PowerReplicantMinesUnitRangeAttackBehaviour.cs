using Quellmarch.Combat;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>The mine itself is its only shot.</summary>
public sealed class PowerReplicantMinesUnitRangeAttackBehaviour : RangeAttackBehaviour, Projectile
{
    public ProjectileHitConfigurationScript explosionConfiguration = null!;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_SPECIAL_ATTACK_1;

    /// <summary>With an enemy in range, it finishes neither digging in nor cloning.</summary>
    public override void RunPassive()
    {
        base.RunPassive();
        if (!IsAlive || !CanAttack || !Exists(actions)) return;
        if (actions.RunningAction is not (PowerReplicantMinesUnitInstallerActionBehaviour or PowerReplicantMinesUnitDuplicateActionBehaviour)) return;
        if (!HasTarget() && findTargetCooldown.IsDue(Time.Delta)) FindClosestTarget();
        if (HasTarget()) actions.StopRunningAction(this);
    }

    public override bool Fire()
    {
        if (!base.Fire()) return false;
        explosionConfiguration.PerformHit(this, GetTarget(), targetGround: true, explodeOnTarget: false);
        PoolManager.ReturnToPoolOrDestroy(Object);
        return true;
    }

    Vector3 Projectile.GetPosition() => GetGroundPosition();

    public Vector3 GetGroundPosition() => Transform.Position with { Z = 0 };

    public Vector2 GetDirection() => Vector2.UnitY;
}
