using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Bosses;

/// <summary>The visible and audible part of a laser: the stone that it comes out of, and the beam from there to a fixed end.</summary>
[ClipEvents(nameof(shootAnimation))]
public sealed class RaadBossLaserModelScript : Component
{
    private const float MuzzleDistance = 2; // the beam starts slightly outside the stone

    /// <summary>A <see cref="RayTrackerBehaviour"/> with a <see cref="RaadBossLaserRayScript"/>.</summary>
    public Template rayTemplate = null!;

    /// <summary>From the stone to where the beam starts. The z value is a height, here and at the end.</summary>
    public Vector3 rayOffset;
    public Transform rayEndPosition = null!;
    public Vector3 rayEndPositionOffset;

    public SpriteAnimator animator = null!;
    [EndAwaited] public Sprite2dCachedAnimationClip spawnAnimation = new(), disableAnimation = new();
    public Sprite2dCachedAnimationClip idleChargeAnimation = new(), shootAnimation = new();

    [NameOf("sound")] public string soundNamePreload = "RaadBossLaserPreloadSound";
    [NameOf("sound")] public string soundNameShoot = "RaadBossLaserShootSound";
    [NameOf("sound")] public string soundNameDisable = "RaadBossGenericExplosionSound";

    private IAudiable soundPreload = null!, soundShoot = null!, soundDisable = null!;
    private RaadBossLaserRayScript? ray; // only set while the beam is visible

    /// <summary>Raised when the beam has gone out.</summary>
    public Event EventShootCompleted { get; } = new();

    public void SetHidden(bool hidden)
    {
        if (hidden) HideRay();
        Object.SetActive(!hidden);
    }

    public void Spawn()
    {
        Object.SetActive(true);
        HideRay();
        Play(spawnAnimation);
    }

    public void WarningOn()
    {
        ShowRay();
        soundPreload.Play(Transform);
        if (ray != null) ray.ShowWarning();
    }

    public void Shoot()
    {
        ShowRay();
        soundShoot.Play(Transform);
        Play(shootAnimation);
    }

    public void TurnOff()
    {
        HideRay();
        if (!Object.ActiveSelf) return; // the laser isn't there
        Play(disableAnimation);
        soundDisable.Play(Transform);
    }

    protected override void OnCreate()
    {
        soundPreload = new AudioHandlerSoundGroup(soundNamePreload);
        soundShoot = new AudioHandlerSoundGroup(soundNameShoot);
        soundDisable = new AudioHandlerSoundGroup(soundNameDisable);
        animator.Completed.Add(HandleAnimationCompleted);
        animator.FrameEvent.Add(HandleAnimationEvent);
    }

    protected override void OnDisable() => HideRay();

    private void Play(Sprite2dCachedAnimationClip clip) => animator.PlayFromFrame(clip.AnimationClip, 0);

    private void ShowRay()
    {
        if (ray != null) return;
        var spawned = PoolManager.Spawn(rayTemplate);
        if (spawned == null) return;
        ray = spawned.Get<RaadBossLaserRayScript>()!;
        ray.EventShootCompleted.Add(EventShootCompleted.Raise);
        var start = Transform.Position.ToVector2() + rayOffset.ToVector2();
        var end = rayEndPosition.Position.ToVector2() + rayEndPositionOffset.ToVector2();
        var tracker = spawned.Get<RayTrackerBehaviour>()!;
        tracker.parentOffset = new Vector3(0, 0, rayOffset.Z);
        tracker.target = new Vector3(end, rayEndPositionOffset.Z);
        tracker.Transform.Place(new Vector3(start + Vector2.Normalize(end - start) * MuzzleDistance + new Vector2(0, rayOffset.Z), 0));
        tracker.Track();
    }

    private void HideRay()
    {
        if (ray == null) return;
        ray.EventShootCompleted.Remove(EventShootCompleted.Raise);
        PoolManager.ReturnToPoolOrDestroy(ray.Object);
        ray = null;
    }

    private void HandleAnimationEvent(SpriteAnimator from, Clip clip, int frame)
    {
        if (ray != null && ReferenceEquals(clip, shootAnimation.AnimationClip)) ray.Shoot();
    }

    private void HandleAnimationCompleted(SpriteAnimator from, Clip clip)
    {
        if (ReferenceEquals(clip, spawnAnimation.AnimationClip)) Play(idleChargeAnimation);
        else if (ReferenceEquals(clip, disableAnimation.AnimationClip)) Object.SetActive(false);
    }
}
