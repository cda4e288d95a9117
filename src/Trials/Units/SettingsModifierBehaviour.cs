using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;

namespace Quellmarch.Developer;

/// <summary>Replaces a unit's numbers from the settings.</summary>
[Requires(typeof(ChaseTargetActionScript)), Requires(typeof(RangeAttackBehaviourWithReloadAndProjectile))]
internal sealed class SettingsModifierBehaviour : Component
{
    public float healthCount = 50;
    public float chaseTargetMinRange, chaseTargetMaxRange = 500;
    public float rangeAttackMinRange, rangeAttackMaxRange = 80;

    protected override void OnStart()
    {
        var health = Get<HealthBehaviour>()!;
        health.initHealth = health.currentHealth = healthCount;
        Change(Get<ChaseTargetActionScript>()!.range, chaseTargetMinRange, chaseTargetMaxRange);
        Change(Get<RangeAttackBehaviourWithReloadAndProjectile>()!.range, rangeAttackMinRange, rangeAttackMaxRange);
    }

    private static void Change(Range range, float min, float max) => (range.minRange, range.maxRange) = (min, max);
}
