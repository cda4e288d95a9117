using Quellmarch.Effects;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>Adds an effect to a hero's death.</summary>
public class HeroSimpleAnimationDeathHandlerBehaviour : SimpleAnimationDeathHandlerBehaviour
{
    public ProjectileParticleConfiguration deathAnimationConfiguration = new();

    protected override void StartDeath(bool disableAnimation)
    {
        var isHidden = animationController == null || !animationController.Object.ActiveInScene;
        base.StartDeath(disableAnimation || isHidden); // a clip that isn't visible would never end
        if (isHidden) return;
        var effect = deathAnimationConfiguration.template == null ? null : PoolManager.Spawn(deathAnimationConfiguration.template);
        if (effect == null) return;
        var place = Transform.Position.ToVector2().ToVector3();
        if (effect.Get<ProjectileParticleScript>() is { } particle) particle.Spawn(place, Vector3.UnitX, deathAnimationConfiguration);
        else effect.Transform.Place(place);
    }
}
