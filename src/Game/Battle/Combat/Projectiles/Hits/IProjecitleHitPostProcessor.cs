namespace Quellmarch.Combat;

/// <summary>A component of a projectile that changes its hit effects when they start.</summary>
public interface IProjecitleHitPostProcessor : IEngineObject
{
    void OnHitSpawned(ProjectileHitScript hit);
}
