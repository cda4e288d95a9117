using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Combat;

/// <summary>A muzzle flash with the position and direction of each new projectile.</summary>
public sealed class MuzzleFlashScript : Component
{
    [NameOf("clip")] public string flash = "";

    private ProjectileBaseScript? projectile;
    private ProjectileParticleConfiguration look = new();

    protected override void OnCreate()
    {
        look = new ProjectileParticleConfiguration { animationName = flash, layerName = Layer.LayerName.Bullets, rotateToDirection = true };
        projectile = Get<ProjectileBaseScript>();
        if (projectile != null) projectile.EventFired.Add(Show);
    }

    protected override void OnDestroy()
    {
        if (projectile != null) projectile.EventFired.Remove(Show);
    }

    private void Show(ProjectileBaseScript fired)
    {
        if (flash.Length > 0) ParticleSystem.Instance.Spawn(Object, fired.GetOrigin(), fired.GetDirection().ToVector3(), look, 1);
    }
}
