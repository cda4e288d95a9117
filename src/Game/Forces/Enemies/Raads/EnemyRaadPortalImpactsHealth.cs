using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Enemies;

/// <summary>
/// Counts hits: each one takes a single point of health, however strong it is. Healing would give back all of them at once, so it has no effect.
/// </summary>
public sealed class EnemyRaadPortalImpactsHealth : Component, ModifierResistance
{
    public HealthBehaviour health = null!;

    public bool Resists(Modifier m) => m is BaseHealingModifier;

    protected override void OnCreate() => health.EventPreProcessDamage.Add(Count);

    protected override void OnDestroy() => health.EventPreProcessDamage.Remove(Count);

    private static void Count(HealthBehaviour.HealthEvent hit) => hit.damageData.damage = 1;
}
