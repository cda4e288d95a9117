using Quellmarch.Combat;
using Quellmarch.Effects;

namespace Quellmarch.Bosses;

/// <summary>Carries a unit from the hatch of the Peripherals' boss to the battlefield.</summary>
public sealed class EnemyPeripheralBossSpawnerProjectile : Component
{
    public ParticleConfigurationAsset? explosionConfiguration;

    /// <summary>The visible part, raised by the height at which it flies.</summary>
    public Transform projectile = null!;

    /// <summary>The unit inside never arrives.</summary>
    public void Explode()
    {
        if (explosionConfiguration != null) ParticleSystem.Instance.Spawn(null, GetPosition3d(), Vector3.UnitZ, explosionConfiguration);
        Get<ProjectileActivateObjectOnHit>()!.DestroyActivateOnHitObjects();
        PoolManager.ReturnToPoolOrDestroy(Object);
    }

    public Vector3 GetPosition3d() => new(Transform.Position.ToVector2(), projectile.LocalPosition.Y);
}
