using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Enemies;

/// <summary>
/// The energy that a Raad releases when he dies. His unit returns to its pool shortly afterward, so lasting effects are separate objects.
/// </summary>
public class EnemyRaadEnergyOutburst : Component
{
    /// <summary>The flash.</summary>
    public ParticleConfigurationAsset? particleAsset;

    /// <summary>Turned off for units whose death animation starts the outburst itself.</summary>
    public bool doEffectOnDeathEvent = true;

    [NameOf("sound")] public string soundName = "";

    protected HealthBehaviour? health;
    protected TargetableBehaviour? targetable;

    private IAudiable sound = null!;

    public virtual void DoEffect()
    {
        sound.Play(Transform);
        if (particleAsset != null) ParticleSystem.Instance.Spawn(Object, Transform.Position with { Z = 0 }, Vector3.UnitX, particleAsset);
    }

    protected override void OnCreate()
    {
        targetable = Get<TargetableBehaviour>();
        sound = new AudioHandlerSoundGroup(soundName);
        health = Get<HealthBehaviour>();
        if (health != null) health.EventDeath.Add(OnDeath);
    }

    protected override void OnDestroy()
    {
        if (health != null) health.EventDeath.Remove(OnDeath);
    }

    private void OnDeath(HealthBehaviour dead)
    {
        if (doEffectOnDeathEvent && !dead.IsForcedKill && !dead.IsDeathAnimationDisabled) DoEffect();
    }
}
