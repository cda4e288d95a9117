using Quellmarch.Combat;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>The larva spits when it has no one to chase. This attack has its own magazine, separate from that of the bite.</summary>
public class LarvaRangeAttackBehaviourWithReloadAndProjectile : RangeAttackBehaviourWithReloadAndProjectile
{
    public ReloadAttackBehaviour reloadBehaviour = null!;

    protected override ReloadAttackBehaviour? ReloadAction => reloadBehaviour;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_POST_CHASE;

    public override void OnConfiguration(Configuration configuration)
    {
        if (configuration.GetConfiguration("rangeAttack", null) is not { } block) return;
        base.OnConfiguration(block);
        range.minRange = block.GetFloat("minRange", range.minRange);
        range.maxRange = block.GetFloat("maxRange", range.maxRange);
        reloadBehaviour.RateOfFire = block.GetFloat("cooldown", reloadBehaviour.RateOfFire);
    }
}
