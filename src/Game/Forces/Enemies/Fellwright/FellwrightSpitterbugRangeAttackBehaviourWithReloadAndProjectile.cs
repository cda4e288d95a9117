using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Presentation;

namespace Quellmarch.Enemies;

/// <summary>Slime splashes from its mouth with each shot.</summary>
public sealed class FellwrightSpitterbugRangeAttackBehaviourWithReloadAndProjectile : RangeAttackBehaviourWithReloadAndProjectile
{
    public ProjectileParticleConfiguration projectileStart = new();

    /// <summary>Makes the splash appear in front of anything within this distance.</summary>
    public float particleStartYAdjustOffset = 30;

    private LayerBehaviour? layer;

    protected override void OnCreate()
    {
        base.OnCreate();
        layer = Get<LayerBehaviour>();
    }

    protected override void OnProjectileFired(SceneObject projectile, Vector3 origin, Vector3 destination)
    {
        base.OnProjectileFired(projectile, origin, destination);
        var splash = ParticleSystem.Instance.Spawn(Object, origin, destination - origin, projectileStart, 1);
        if (splash != null && splash.layerScript != null) splash.layerScript.yAdjust = particleStartYAdjustOffset + (layer == null ? 0 : layer.yAdjust);
    }
}
