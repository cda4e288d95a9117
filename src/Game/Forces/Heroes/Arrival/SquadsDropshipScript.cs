using Quellmarch.Combat;
using Quellmarch.Controls;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Heroes;

/// <summary>The pod in which a hero or a squad comes down. After the landing, it lights up and bursts. Other classes decide who steps out.</summary>
public partial class SquadsDropshipScript : Component, PowerInstance, Poolable
{
    private const float ImpactHeight = 20;
    private static readonly Vector3 hatch = new(-4, 23, 0);
    private static readonly Vector3 anywhere = Vector3.One;

    /// <summary>By index: 0 and 1 burst at the pod, 2 and 3 are its impact below and above, and 4 bursts at its hatch.</summary>
    public List<ProjectileParticleConfiguration> explosionConfiguration = [];

    [Authored] private ParticleConfigurationAsset? _decalAfterExplosionParticleAsset = null;

    /// <summary>The body, and the light that gets brighter until it bursts.</summary>
    public Sprite dropshipSprite = null!;
    public Sprite lightSprite = null!;

    /// <summary>Seconds from the landing to the burst. Classes that deploy squads read this from the template.</summary>
    public float explodeTime = 0.5f;

    /// <summary>With a magnitude of 0, the camera doesn't shake.</summary>
    public ShakeCameraParameters shakeCameraParameters;

    [Authored, NameOf("sound")] private string _impactSoundName = "HeroDropshipImpactSound";
    [Authored, NameOf("sound")] private string _crackSoundName = "HeroDropshipCrackSound";

    public bool destroyOnComplete = true;

    /// <summary>Seconds from the landing until the pod and its smoke are gone.</summary>
    [Authored] private float _duration = 0;

    private AudioHandlerSoundGroup _impactSound = null!, _crackSound = null!;
    private Action burst = null!;

    public float Duration => _duration;

    public virtual void Init()
    {
        (dropshipSprite.Alpha, lightSprite.Alpha) = (1, 0);
        Spawn(2, Vector3.Zero);
        Spawn(3, new Vector3(0, ImpactHeight, 0));
        Work.Start(this, Smoke());
        _impactSound.Play(Transform);
        Tween.Alpha(lightSprite.Object, 1, explodeTime).From(0);
        Work.Call(Object, explodeTime, burst);
        if (destroyOnComplete) Work.Call(Object, _duration, PoolManager.ReturnToPoolOrDestroy, Object);
    }

    public virtual void RemoveFromBattle() { }

    public virtual void OnSpawned() { }

    public virtual void OnPooled()
    {
        Work.Cancel(lightSprite.Object);
        (dropshipSprite.Alpha, lightSprite.Alpha) = (1, 0);
    }

    protected override void OnCreate()
    {
        (_impactSound, _crackSound) = (new AudioHandlerSoundGroup(_impactSoundName), new AudioHandlerSoundGroup(_crackSoundName));
        burst = Burst;
    }

    private void Burst()
    {
        Work.Cancel(lightSprite.Object);
        lightSprite.Alpha = 0;
        shakeCameraParameters.Shake(Transform.Position);
        if (_decalAfterExplosionParticleAsset != null)
            ParticleSystem.Instance.Spawn(Object, Transform.Position with { Z = 0 }, anywhere, _decalAfterExplosionParticleAsset);
        dropshipSprite.Alpha = 0;
        Spawn(0, Vector3.Zero);
        Spawn(1, Vector3.Zero);
        Spawn(4, hatch);
        Work.Start(this, ThrowDebris());
        _crackSound.Play(Transform);
    }

    private void Spawn(int index, Vector3 offset) =>
        ParticleSystem.Instance.Spawn(Object, Transform.Position with { Z = 0 } + offset, anywhere, explosionConfiguration[index], 1);
}
