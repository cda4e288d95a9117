using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Units;

/// <summary>An explosion that depends on the size of the destroyed object. It emits debris, shakes the camera and returns to its pool.</summary>
public sealed class StructureExplosionScript : Component
{
    [NameOf("clip")] public string hugeAnimationName = "";
    [NameOf("clip")] public string bigAnimationName = "";
    [NameOf("clip")] public string mediumAnimationName = "";
    [NameOf("clip")] public string smallAnimationName = "";
    [NameOf("clip")] public string tinyAnimationName = "";

    public ExplosionParticleConfiguration explosionParticleConfiguration = new();
    public ParticleEmitterConfiguration particleEmitterConfiguration = new();

    /// <summary>One value for each unit size.</summary>
    public float[] cameraShakeMagnitudePerSize = [0.5f, 0.75f, 1, 1.5f, 0.25f];

    public bool explodeOnEnable;
    public UnitSize explodeOnEnableSize;

    private readonly GenericParticleEmitter particleEmitter = new();
    private ShakeCameraParameters shakeCameraParameters = ShakeCameraParameters.GetStructureExplosionDefaultShakeParameters();
    private SpriteAnimator? animator;
    private EffectsController? effectsController;
    private Clip? clip;

    /// <summary>Does nothing without a template, or while the scene is ending.</summary>
    public static void Spawn(Template? template, Vector3 place, UnitSize size)
    {
        var explosion = template == null ? null : PoolManager.Spawn(template);
        if (explosion == null) return;
        explosion.Transform.Place(place); // the camera's shaking depends on the position
        explosion.Get<StructureExplosionScript>()?.Explode(size);
    }

    public void Explode(UnitSize unitSize)
    {
        clip = SpriteCache.Instance.GetAnimation(GetClipName(unitSize));
        animator!.PlayFromFrame(clip, 0);
        particleEmitter.Configure(particleEmitterConfiguration);
        shakeCameraParameters.magnitude = GetCameraShakeMagnitude(unitSize);
        shakeCameraParameters.Shake(Transform.Position);
    }

    public string GetClipName(UnitSize unitSize) => unitSize switch
    {
        UnitSize.Small => smallAnimationName,
        UnitSize.Medium => mediumAnimationName,
        UnitSize.Huge => hugeAnimationName,
        UnitSize.Tiny => tinyAnimationName,
        _ => bigAnimationName,
    };

    public float GetCameraShakeMagnitude(UnitSize unitSize) =>
        (int)unitSize >= 0 && (int)unitSize < cameraShakeMagnitudePerSize.Length ? cameraShakeMagnitudePerSize[(int)unitSize] : 0;

    protected override void OnCreate()
    {
        animator = Get<SpriteAnimator>();
        explosionParticleConfiguration.layer = Layer.LayerName.Bullets;
        var world = UniqueGameObjects.GetWorld();
        if (world != null) effectsController = world.EffectsController;
    }

    protected override void OnEnable()
    {
        animator!.Completed.Add(OnAnimationCompleted);
        if (explodeOnEnable) Explode(explodeOnEnableSize);
    }

    protected override void OnDisable() => animator!.Completed.Remove(OnAnimationCompleted);

    protected override void OnLateFrame()
    {
        if (particleEmitter.Spawn(Time.Delta) && effectsController != null)
            effectsController.CreateExplosionParticle(Transform.Position.ToVector2(), explosionParticleConfiguration);
    }

    private void OnAnimationCompleted(SpriteAnimator animator, Clip completed)
    {
        if (completed == clip) PoolManager.ReturnToPoolOrDestroy(Object);
    }
}
