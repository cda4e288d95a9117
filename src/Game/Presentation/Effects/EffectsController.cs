using System.Numerics;
using Quellmarch.Combat;
using Quellmarch.Engine;

namespace Quellmarch.Presentation.Effects;

/// <summary>
/// Makes the short effects of a battle. It sits on the object "EffectsController"; the world knows it. Particles may be
/// null: then none is free, and the effect is left out.
/// </summary>
public class EffectsController : Component
{
    public Template? teleportEffectTemplate;
    public Template? heroSelectionIndicatorTemplate;
    public Template? genericParticleTemplate;
    public Template? genericShadowTemplate;
    public Template? cameraFlashEffectTemplate;
    public Template? cameraBlackFadeEffectTemplate;
    public Template? machinegunGroundEffectTemplate;
    public Template? cameraFadeEffectTemplate;
    public Template? delayedObjectActivationTemplate;

    /// <summary>Switches the target off now and on again after some seconds.</summary>
    public void DelayedActivation(SceneObject target, float delay, Action<SceneObject>? callback) => throw new NotImplementedException();

    public ParticleScript? CreateGenericParticle() => throw new NotImplementedException();

    /// <summary>Where the player touched the ground.</summary>
    public void CreateTapFeedback(Vector2 position) => throw new NotImplementedException();

    /// <summary>Where armour held a blow off.</summary>
    public void CreateArmorFeedback(Vector2 position, DamageData d) => throw new NotImplementedException();

    public ParticleScript? CreateExplosionParticle(Vector2 position, ExplosionParticleConfiguration explosionConfiguration) =>
        throw new NotImplementedException();

    // These return when the last change ends, in seconds; the particle lives at least that long.

    public virtual float ConfigureAlphaTween(ParticleScript particle, float timeScale, AlphaTweenConfiguration alphaTweenConfiguration) =>
        throw new NotImplementedException();

    public virtual float ConfigureAlphaTweens(ParticleScript particle, float timeScale, List<AlphaTweenConfiguration> alphaTweenConfigurations) =>
        throw new NotImplementedException();

    public virtual float ConfigureRotationTween(ParticleScript particle, float timeScale, RotationTweenConfiguration rotationTweenConfiguration) =>
        throw new NotImplementedException();
}
