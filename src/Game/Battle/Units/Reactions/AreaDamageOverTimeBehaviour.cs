using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Settings;

namespace Quellmarch.Units;

/// <summary>Damages the enemies around the unit once per second.</summary>
public sealed partial class AreaDamageOverTimeBehaviour : ActionBehaviour
{
    [Setting("areaDamageOverTime?.minDamage", Into = "minDamage"), Setting("areaDamageOverTime?.maxDamage", Into = "maxDamage")]
    public readonly Damage damage = new();
    public HealthBehaviour? health;

    private static readonly List<TargetableBehaviour> victims = [];

    private readonly Accumulator damageTargetCooldown = new() { total = 1 };
    private World? world;
    private TargetableBehaviour? targetable;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_POST_DISABLE_1;

    public override void RunPassive()
    {
        base.RunPassive();
        damageTargetCooldown.Increase(Time.Delta);
        if (health != null && !health.IsAlive() || !damageTargetCooldown.IsFull()) return;
        DamageArea();
        damageTargetCooldown.Reset();
    }

    protected override void OnEnable()
    {
        if (health == null) health = Get<HealthBehaviour>();
        world = UniqueGameObjects.GetWorld();
        targetable = Get<TargetableBehaviour>();
    }

    /// <summary>Only damages the units of the first enemy player.</summary>
    private void DamageArea()
    {
        if (world == null || targetable == null || targetable.EnemyPlayers.Count == 0) return;
        var center = targetable.GetPosition();
        // A death can trigger the same effect on a different unit, so each call works on its own part of the list.
        var first = victims.Count;
        foreach (var target in world.GetQuadTree(targetable.EnemyPlayers[0]).Enumerator(Utils.BoundsFromRange(center, damage.areaDamageRange)))
            if (target.health != null && Utils.IsInRange(center, target.GetPosition(), damage.areaDamageRange)) victims.Add(target);
        for (var i = first; i < victims.Count; i++)
        {
            var target = victims[i];
            if (!target.health!.IsAlive()) continue;
            var amount = damage.GetAreaDamage(target.GetPosition() - center);
            target.health.doDamage(new DamageData(Object, amount, damage.damageType, damage.rangeType, damage.armorPenetration));
        }
        victims.RemoveRange(first, victims.Count - first);
    }
}
