using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Structures;

/// <summary>The visible parts of a laser: the ray with its clips, the lights at both ends, and sparks where it burns.</summary>
public class LaserTowerRayBehaviour : LaserRayBehaviour, Poolable
{
    /// <summary>If content sets none, the one on the same object is used.</summary>
    public RayTrackerBehaviour? rayTracker;

    /// <summary>Shown at the gun.</summary>
    public SceneObject? raySource;
    public SceneObject ray = null!;
    public SceneObject rayEnd = null!;
    public bool rayEndRotate = true;
    public Template? raySparkTemplate;

    /// <summary>The time between two particles.</summary>
    public Accumulator spawnParticleCooldown = new();

    [NameOf("clip")] public string startLaserClipName = "";
    [NameOf("clip")] public string fireLaserClipName = "";
    [NameOf("clip")] public string endLaserClipName = "";
    public SpriteAnimator? animator;
    [NameOf("sound")] public string rayLoopSoundName = "";
    [NameOf("sound")] public string rayStartSoundName = "";
    [Authored] private ParticleConfigurationAsset? particleAsset;

    protected SceneObject? raySpark;

    private Clip startLaserClip = null!, fireLaserClip = null!, endLaserClip = null!;
    private IAudiable rayLoopSound = null!, rayStartSound = null!;
    private LaserState state;
    private bool isLeaving;

    public bool IsTurnedOff => state == LaserState.TurnedOff;

    public override void TurnOn()
    {
        if (state != LaserState.TurnedOff) return;
        state = LaserState.TurningOn;
        Play(startLaserClip);
        SetEndsActive(true);
        ray.SetActive(true);
        rayLoopSound.Play(Transform);
        rayStartSound.Play(Transform);
    }

    public override void TurnOff()
    {
        if (state is LaserState.TurningOff or LaserState.TurnedOff) return;
        state = LaserState.TurningOff;
        rayLoopSound.Stop();
        SetEndsActive(false);
        Play(endLaserClip);
    }

    /// <summary>Turns off and, when it has faded, goes back to its pool.</summary>
    public void Leave()
    {
        TurnOff();
        isLeaving = !IsTurnedOff && animator != null;
        if (!isLeaving) PoolManager.ReturnToPoolOrDestroy(Object);
    }

    public virtual void OnSpawned() { }

    public virtual void OnPooled()
    {
        if (animator != null) animator.Stop();
        rayLoopSound.Stop();
        isLeaving = false;
        Reset();
    }

    protected override void OnCreate()
    {
        if (rayTracker == null) rayTracker = Get<RayTrackerBehaviour>();
        if (animator != null) animator.Completed.Add(OnClipCompleted);
        startLaserClip = SpriteCache.Instance.GetAnimation(startLaserClipName);
        fireLaserClip = SpriteCache.Instance.GetAnimation(fireLaserClipName);
        endLaserClip = SpriteCache.Instance.GetAnimation(endLaserClipName);
        Reset();
        rayLoopSound = new AudioHandlerSoundGroup(rayLoopSoundName);
        rayStartSound = new AudioHandlerSoundGroup(rayStartSoundName);
    }

    protected override void OnEnable()
    {
        if (raySpark == null && raySparkTemplate != null) raySpark = PoolManager.Spawn(raySparkTemplate);
        if (raySpark == null) return;
        if (IsTurnedOff) raySpark.SetActive(false);
        PlaceSpark();
    }

    protected override void OnDisable() => SetSparkActive(false);

    protected override void OnDestroy()
    {
        if (animator != null) animator.Completed.Remove(OnClipCompleted);
        if (raySpark != null) PoolManager.ReturnToPoolOrDestroy(raySpark);
    }

    protected override void OnLateFrame()
    {
        PlaceSpark();
        if (IsTurnedOff) return;
        var length = Vector2.Distance(rayTracker!.ProjectedTarget, rayTracker.Transform.LocalPosition.ToVector2());
        rayEnd.Transform.LocalPosition = rayEnd.Transform.LocalPosition with { X = length };
        if (!rayEndRotate) rayEnd.Transform.Angle = 0;
        if (state != LaserState.TurnedOn) return;
        SetSparkActive(true);
        spawnParticleCooldown.Increase(Time.Delta);
        if (particleAsset == null || !spawnParticleCooldown.IsFull()) return;
        ParticleSystem.Instance.Spawn(Object, rayTracker.target, Vector3.One, particleAsset);
        spawnParticleCooldown.Reset();
    }

    private void OnClipCompleted(SpriteAnimator animator, Clip clip)
    {
        if (state == LaserState.TurningOn && ReferenceEquals(clip, startLaserClip))
        {
            state = LaserState.TurnedOn;
            SetSparkActive(true);
            Play(fireLaserClip);
        }
        else if (state == LaserState.TurningOff && ReferenceEquals(clip, endLaserClip))
        {
            Reset();
            if (isLeaving) PoolManager.ReturnToPoolOrDestroy(Object);
        }
    }

    private void Reset()
    {
        state = LaserState.TurnedOff;
        SetSparkActive(false);
        SetEndsActive(false); // it can return to its pool while it burns
        ray.SetActive(false);
    }

    private void Play(Clip clip)
    {
        if (animator != null) animator.PlayFromFrame(clip, 0);
    }

    private void PlaceSpark()
    {
        if (raySpark == null) return;
        raySpark.Transform.Place(new Vector3(rayTracker!.ProjectedTarget, raySpark.Transform.Position.Z));
        var layer = raySpark.Get<LayerBehaviour>();
        if (layer != null) layer.yAdjust = rayTracker.target.Z;
    }

    private void SetSparkActive(bool active)
    {
        if (raySpark != null) raySpark.SetActive(active);
    }

    private void SetEndsActive(bool active)
    {
        if (raySource != null) raySource.SetActive(active);
        rayEnd.SetActive(active);
    }
}
