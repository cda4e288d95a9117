using Quellmarch.Combat;

namespace Quellmarch.Heroes;

/// <summary>The more charge a shot has, the larger its hit.</summary>
public sealed class HeroSpaceshipHeavyGunHitPostProcessor : Component, IProjecitleHitPostProcessor
{
    [NotAuthored] public float chargeFactor = 1;

    public void OnHitSpawned(ProjectileHitScript hit) => hit.Transform.LocalScale *= chargeFactor;
}
