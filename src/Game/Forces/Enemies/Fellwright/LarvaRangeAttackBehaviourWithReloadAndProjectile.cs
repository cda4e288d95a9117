using Quellmarch.Combat;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>The larva spits when it has no one to chase. This attack has its own magazine, separate from that of the bite.</summary>
[Setting("rangeAttack?.minRange?", Into = "range.minRange")]
[Setting("rangeAttack?.maxRange?", Into = "range.maxRange")]
public sealed partial class LarvaRangeAttackBehaviourWithReloadAndProjectile : RangeAttackBehaviourWithReloadAndProjectile
{
    [Setting("rangeAttack?.cooldown?", Into = "RateOfFire")] public ReloadAttackBehaviour reloadBehaviour = null!;

    protected override ReloadAttackBehaviour? ReloadAction => reloadBehaviour;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_POST_CHASE;

    public override void OnConfiguration(Configuration configuration)
    {
        if (configuration.GetConfiguration("rangeAttack", null) is not { } block) return;
        base.OnConfiguration(block);
        ReadSettings(configuration);
    }
}
