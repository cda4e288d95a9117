using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Settings;

namespace Quellmarch.Army;

/// <summary>
/// Missiles that stun their targets. Targets that are already stunned are skipped. But they are in reach, so nobody has to come closer to them.
/// </summary>
public sealed partial class MasterDiplomatRangeAttackWithStun : RangeAttackBehaviourWithReloadAndProjectile, TargetSearcherValidator
{
    public Template missileTemplate = null!;

    /// <summary>The starting point if he faces left; z is the height.</summary>
    public Vector3 missileOffset;
    public float targetDestinationRandom = 5;

    [Setting("damage.stunDuration")] private float stunDuration = 2;

    public bool IsValidTarget(TargetableBehaviour target) =>
        target.modifiers == null || target.modifiers.GetModifier(ModifierIdentifiers.MasterDiplomatStun) == null;

    public override void LoseTargetCheck()
    {
        base.LoseTargetCheck();
        if (GetTarget() is { Exists: true } target && !IsValidTarget(target)) LoseTarget();
    }

    public override TargetableBehaviour? FindBestTarget(Range range, Vector2 rangeCenter)
    {
        searcherParams.validator = this;
        var best = base.FindBestTarget(range, rangeCenter);
        searcherParams.validator = null;
        return best;
    }

    protected override void FireProjectile(Vector2 offset)
    {
        var looksRight = attackTarget.GetTargetPosition().X >= Transform.Position.X;
        var missile = MissileLauncher.FireMissile(missileTemplate, missileOffset, Object, looksRight, damage, damageModifier, attackTarget,
            searcherParams.GetTargetPlayers(), Vector3.UnitZ, 0, targetDestinationRandom, 0, null, randomOffsetInitialSpeed: true, Transform.Position);
        var stun = missile == null ? null : missile.Get<ProjectileStunModifierScript>();
        if (stun != null) stun.Configure(stunDuration, new TargetsFilter { targetType = TargetType.Unit, movementSpaceType = MovementSpaceType.All });
    }
}
