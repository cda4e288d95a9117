using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Structures;

/// <summary>Charges at the muzzle of its gun, and then hits one enemy with a single ray.</summary>
public sealed class LaserInstakillScript : Component, Poolable
{
    /// <summary>Positions the ray.</summary>
    public RayTrackerBehaviour rayTracker = null!;

    /// <summary>The light at the muzzle. An event of its clip fires the ray.</summary>
    public SpriteAnimator sourceAnimator = null!;
    public SpriteAnimator laserAnimator = null!;
    [NameOf("clip")] public string sourceLaserAnimationName = "";
    [NameOf("clip")] public string laserAnimationName = "";

    /// <summary>Relative to the axis of a gun that points straight down, including the height of the muzzle.</summary>
    public Vector3 laserSourceOffset;

    /// <summary>The offset from the target to the end of the ray, including the height.</summary>
    public Vector3 rayTargetOffset;
    public ProjectileHitConfiguration explosionConfiguration = new();
    public ShakeCameraParameters shakeCameraParameters;
    public Damage damage = new();

    private readonly AttackTarget attackTarget = new();
    private RotationTrackingBehaviour rotationTracking = null!; // these are set in Configure
    private SceneObject gun = null!, axis = null!;
    private SceneObject? source;
    private Clip sourceLaserClip = null!, laserClip = null!;
    private Vector2 endPosition;
    private bool charging; // the ray hasn't been fired yet

    /// <summary>Raised when the ray has hit.</summary>
    public Event<LaserInstakillScript> EventInstakillCompleted { get; } = new();

    /// <summary>True from the start of charging until the ray has faded.</summary>
    public bool IsFiring { get; private set; }

    public bool HasTargetPosition => attackTarget.HasTarget();

    public Vector2 GetTargetPosition() => endPosition;

    public void SetEndLaserPosition(Vector2 position) => endPosition = position;

    public void SetLaserOffset(Vector2 offset) => laserSourceOffset = new Vector3(offset, laserSourceOffset.Z);

    public void Configure(RotationTrackingBehaviour rotationTracking, SceneObject gun, SceneObject axis) =>
        (this.rotationTracking, this.gun, this.axis) = (rotationTracking, gun, axis);

    public void Fire(SceneObject source, AttackTarget target)
    {
        this.source = source;
        attackTarget.CopyFromAttackTarget(target);
        SetEndLaserPosition(target.GetTargetPosition().ToVector2());
        IsFiring = charging = true;
        Show(sourceAnimator, sourceLaserClip);
        UpdatePositions();
    }

    /// <summary>Cancels a ray that hasn't been fired yet.</summary>
    public void Cancel()
    {
        if (!charging) return;
        Hide(sourceAnimator);
        IsFiring = charging = false;
    }

    public void OnPooled()
    {
        Hide(sourceAnimator);
        Hide(laserAnimator);
        IsFiring = charging = false;
        attackTarget.LoseTarget();
    }

    protected override void OnCreate()
    {
        sourceLaserClip = SpriteCache.Instance.GetAnimation(sourceLaserAnimationName);
        laserClip = SpriteCache.Instance.GetAnimation(laserAnimationName);
        sourceAnimator.FrameEvent.Add((_, _, _) => FireRay());
        sourceAnimator.Completed.Add((animator, _) => Hide(animator));
        laserAnimator.Completed.Add((animator, _) =>
        {
            Hide(animator);
            IsFiring = false;
        });
        Hide(sourceAnimator);
        Hide(laserAnimator);
    }

    protected override void OnPhysicsStep()
    {
        if (IsFiring) UpdatePositions();
    }

    private static void Show(SpriteAnimator animator, Clip clip)
    {
        animator.Sprite!.Visible = true;
        animator.PlayFromFrame(clip, 0);
    }

    private static void Hide(SpriteAnimator animator)
    {
        animator.Stop();
        animator.Sprite!.Visible = false;
    }

    private void FireRay()
    {
        if (!charging) return;
        charging = false;
        Show(laserAnimator, laserClip);
        UpdatePositions();
        Explode();
        if (attackTarget.GetTarget() is { } target)
        {
            Utils.DoDamage(source, attackTarget.GetTargetPosition(), new DamageParameter
            {
                targetPlayersFlags = target.playerFlags, target = target, damage = damage, disableAnimation = true,
            });
        }
        EventInstakillCompleted.Raise(this);
    }

    private void Explode()
    {
        var place = endPosition.ToVector3();
        var effect = explosionConfiguration.hitTemplate == null ? null : PoolManager.Spawn(explosionConfiguration.hitTemplate);
        if (effect != null)
        {
            var hit = effect.Get<ProjectileHitScript>()!;
            hit.Configure(explosionConfiguration);
            hit.Hit(place, null, default, hitOnTarget: false, hitOnGround: true, rotateToDirection: false, Layer.LayerName.Entities);
        }
        shakeCameraParameters.Shake(place);
    }

    private void UpdatePositions()
    {
        LaserMuzzle.Attach(rayTracker, gun, axis, rotationTracking, laserSourceOffset);
        rayTracker.target = endPosition.ToVector3() + rayTargetOffset;
    }
}
