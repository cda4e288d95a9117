using Quellmarch.Engine;

namespace Quellmarch.Combat;

/// <summary>Sits on a projectile and changes its hit effects once they play.</summary>
public interface IProjecitleHitPostProcessor : IEngineObject
{
    void OnHitSpawned(ProjectileHitScript hit);
}
