using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Ground;
using Quellmarch.Presentation;

namespace Quellmarch.Combat;

/// <summary>Burning ground with one fire in the center and several around it. They go out automatically when the area's time is over.</summary>
public class MechaFlamewalkerFireAreaEffectModel : AreaEffectModel
{
    private const float MaxRandomFadeOut = 0.3f;
    protected const float FadeTime = 0.25f;
    private const float NoRadius = 0.1f;

    [NameOf("sound")] public string fireImpactSoundName = "";

    // These apply to the outer fires.
    public float minFireRadius;
    public float maxFireRadius;

    /// <summary>The flames start to go out this many seconds before the area ends.</summary>
    public float fadeInTime;

    public ParticleConfigurationAsset particleConfiguration = null!;
    public List<ParticleConfigurationAsset> otherParticlesConfiguration = [];
    public int decalsCount = 7;
    public int minDecalsCount = 2;

    private readonly List<Vector2> positionsList = [];
    protected float duration;

    private AudioHandlerSoundGroup? fireImpactSound;

    public override void Show(AreaEffectBehaviour areaEffect, Action<AreaEffectModel>? onComplete)
    {
        duration = areaEffect.Duration;
        var centre = Transform.Position.ToVector2();
        Scatter(centre);
        Spawn(centre, particleConfiguration);
        fireImpactSound!.Play(Transform);
    }

    public override void Hide(Action<AreaEffectModel>? onComplete)
    {
        base.Hide(onComplete);
        Report();
    }

    protected virtual void OnParticleSpawned(ParticleScript particle) { }

    protected override void OnCreate() => fireImpactSound = new AudioHandlerSoundGroup(fireImpactSoundName);

    private void Scatter(Vector2 centre)
    {
        if (maxFireRadius <= NoRadius || otherParticlesConfiguration.Count == 0) return;
        positionsList.Clear();
        Utils.GetPointsInCircle(minFireRadius, maxFireRadius, decalsCount, positionsList, angleOffset: Rng.Range(0, 180));
        var count = Rng.Range(minDecalsCount, decalsCount);
        for (var i = 0; i < count; i++)
            if (centre + positionsList[i] is var place && SceneGround.Current.Contains(place, AreaMask.Walkable)) // no flames beside a bridge
                Spawn(place, otherParticlesConfiguration.DFRandomItem()!);
    }

    private void Spawn(Vector2 position, ParticleConfigurationAsset configuration)
    {
        var particle = ParticleSystem.Instance.Spawn(Object, position.ToVector3(), Vector3.One, configuration);
        if (particle == null) return;
        particle.CachedTweenDescr = Tween.Alpha(particle.Object, 0, FadeTime).Delay(duration - fadeInTime + Rng.Range(0, MaxRandomFadeOut));
        OnParticleSpawned(particle);
    }
}
