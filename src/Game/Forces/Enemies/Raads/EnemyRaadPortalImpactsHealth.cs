using Quellmarch.Battlefield;

namespace Quellmarch.Enemies;

/// <summary>Counts hits: each one takes a single point of health, however strong it is.</summary>
public sealed class EnemyRaadPortalImpactsHealth : Component
{
    public HealthBehaviour health = null!;

    protected override void OnCreate() => health.EventPreProcessDamage.Add(Count);

    protected override void OnDestroy() => health.EventPreProcessDamage.Remove(Count);

    private static void Count(HealthBehaviour.HealthEvent hit) => hit.damageData.damage = 1;
}
