using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Army;

/// <summary>The hit at the end of a dash.</summary>
public sealed partial class MasterGuardianAfterDashHitScript : GenericAnimatedAbilityUtil
{
    private readonly AttackTarget attackTarget = new();
    [Setting("dash?.damage?")] private readonly Damage damage = new();
    private RangeAttackBehaviour? rangeAttack;

    /// <summary>The normal attack continues with the same enemy.</summary>
    public void DoAfterDashHit(AttackTarget target)
    {
        attackTarget.CopyFromAttackTarget(target);
        if (attackTarget.HasTarget() && rangeAttack != null) rangeAttack.GetAttackTarget().CopyFromAttackTarget(attackTarget);
        Run();
    }

    public override IEnumerator<Wait> AbilityLogic()
    {
        yield return Wait.Frame;
        Utils.DoDamage(Object, myTargetable!.GetPosition().ToVector3(), new DamageParameter
        {
            targetPlayers = myTargetable.EnemyPlayers, target = attackTarget.GetTarget(), damage = damage,
        });
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        rangeAttack = Get<RangeAttackBehaviour>();
    }
}
