using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Combat;

/// <summary>
/// A gun that turns toward its target. The frames of its clip show it from straight down to straight up in equal steps; for the left
/// side they are mirrored. Angles are in degrees from −180 to 180.
/// </summary>
public class RotationTrackingBehaviour : Component, Stuneable, Poolable
{
    /// <summary>For guns that come from a pool.</summary>
    private const float DefaultCurrentAngle = -90;
    private const float Turned = 0.01f; // smaller differences don't count as a movement

    /// <summary>If content sets none, the child "Gun" is used.</summary>
    public SceneObject? gun;
    public SpriteAnimator? gunAnimator;
    [NameOf("clip")] public string rotationAnimationName = "";

    /// <summary>Seconds for a full turn.</summary>
    public float timeToOneRotation = 1;

    /// <summary>The center of the rotation. The default is the object's own position.</summary>
    public Transform? rotationCenter;

    [NotAuthored] public float currentAngle;

    /// <summary>The angle between two frames. The gun can fire if it is off by up to half of this.</summary>
    [NotAuthored] public float angleInterval;

    protected Clip? clip;

    private readonly AttackTarget attackTarget = new();
    private HealthBehaviour? health;
    private Vector2? defaultTargetPosition;
    private int currentFrame;
    private bool disabled;

    public TargetableBehaviour? Targetable { get => attackTarget.GetTarget(); set => attackTarget.SetTarget(value); }

    public bool IsTargeting => attackTarget.HasTarget();

    private Sprite? GunSprite => gunAnimator == null ? null : gunAnimator.Sprite;

    public int GetCurrentFrame() => currentFrame;

    public bool GetCurrentFrameFlip() => GunSprite is { Exists: true } sprite && sprite.FlipX;

    /// <summary>The position of a point such as the muzzle on the displayed frame, relative to the unit; z is the height.</summary>
    public Vector3 GetDrawnPoint(string point)
    {
        var offset = AnimationsMetadataProvider.Instance.GetMetadata(rotationAnimationName)?.GetOffset(point, currentFrame) ?? Vector3.Zero;
        return GetCurrentFrameFlip() ? offset with { X = -offset.X } : offset;
    }

    public void Stun() => Disable();

    public void RemoveStun() => Enable();

    public void Disable() => disabled = true;

    public void Enable() => disabled = false;

    public void Configure(string animationName)
    {
        rotationAnimationName = animationName;
        UpdateClips();
    }

    /// <summary>Sets where the gun points until it has a target.</summary>
    public void SetTargetPosition(Vector2 point) => defaultTargetPosition = point;

    /// <summary>Turns one step toward the target. Returns false when the gun points at it.</summary>
    public bool SetPoint() => SetPointToPosition(attackTarget.GetTargetPosition().ToVector2());

    /// <summary>Turns one step toward a point. Returns false when the gun points at it.</summary>
    public bool SetPointToPosition(Vector2 point, float epsilon = Turned)
    {
        if (disabled) return false;
        var way = Utils.MinimumAngle(currentAngle, GetAngleTo(Centre, point));
        var step = MathF.CopySign(Math.Min(GetMaxRotationSpeed() * Time.Delta, MathF.Abs(way)), way);
        currentAngle = Utils.RoundRealAngle(currentAngle + step);
        SetPointToAngle(currentAngle);
        return MathF.Abs(step) >= epsilon;
    }

    /// <summary>Changes the angle immediately.</summary>
    public void SetCurrentAngle(float angle)
    {
        if (disabled) return;
        currentAngle = angle;
        SetPointToAngle(angle);
    }

    /// <summary>Shows the gun at an angle without changing its own.</summary>
    public void SetPointToAngle(float angle)
    {
        var sprite = GunSprite;
        if (sprite != null) sprite.FlipX = IsMirrored(angle);
        currentFrame = GetFrameForAngle(Fold(angle));
        UpdateAnimation(currentFrame);
    }

    public static float GetAngleTo(Vector2 origin, Vector2 point) => float.RadiansToDegrees((point - origin).CCPToAngle());

    public Vector2 GetLookingDirection()
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(currentAngle));
        return new Vector2(cos, sin);
    }

    public bool IsInAngle(Vector2 from, Vector2 to) => Utils.IsTargetInFireAngle(from, to, currentAngle, angleInterval);

    /// <summary>The frame for an angle from −90 to 90. Exactly between two frames, the lower one is used.</summary>
    public int GetFrameForAngle(float angle)
    {
        var count = GetAnimationCantFrames();
        if (count < 2) return 0;
        const float seam = 0.011f;
        return Math.Clamp((int)MathF.Ceiling((angle + 90 - seam) / angleInterval - 0.5f), 0, count - 1);
    }

    /// <summary>The angle for which the frame was drawn, from −90 to 90.</summary>
    public float GetAngleForFrame() => Fold(currentAngle);

    /// <summary>The angle between the first frame and the one shown for this angle; negative if it is mirrored.</summary>
    public float GetTruncatedCurrentAngle(float angle)
    {
        var turned = GetFrameForAngle(Fold(angle)) * angleInterval;
        return IsMirrored(angle) ? -turned : turned;
    }

    public virtual void OnSpawned() { }

    public virtual void OnPooled()
    {
        currentAngle = DefaultCurrentAngle;
        disabled = false;
        attackTarget.LoseTarget();
        defaultTargetPosition = null;
    }

    protected virtual void UpdateClips() => clip = SpriteCache.Instance.GetAnimation(rotationAnimationName);

    protected virtual int GetAnimationCantFrames() => clip == null ? 0 : clip.Frames.Length;

    protected virtual void UpdateAnimation(int frame)
    {
        if (gunAnimator == null || clip == null) return;
        gunAnimator.Stop();
        var picture = clip.Frames[frame].Sprite;
        GunSprite!.SetSprite(picture.Spritesheet, picture.SpriteIndex);
    }

    protected override void OnCreate()
    {
        if (rotationCenter == null) rotationCenter = Transform;
        if (gun == null) gun = Object.Child("Gun");
        if (gunAnimator == null && gun != null) gunAnimator = gun.Get<SpriteAnimator>();
        UpdateClips();
        angleInterval = 180f / Math.Max(GetAnimationCantFrames() - 1, 1);
    }

    protected override void OnEnable()
    {
        if (health == null) health = Get<HealthBehaviour>();
    }

    protected override void OnPhysicsStep()
    {
        if (disabled || health != null && !health.IsAlive()) return;
        attackTarget.Update();
        if (IsTargeting) SetPoint();
        else if (defaultTargetPosition is { } point && !SetPointToPosition(point)) defaultTargetPosition = null;
    }

    private Vector2 Centre => rotationCenter!.Position.ToVector2();

    /// <summary>The gun turns more slowly without a target.</summary>
    private float GetMaxRotationSpeed() => (IsTargeting || defaultTargetPosition == null ? 360 : 180) / timeToOneRotation;

    private static bool IsMirrored(float angle) => angle is > 90 or < -90;

    private static float Fold(float angle) => angle > 90 ? 180 - angle : angle < -90 ? -180 - angle : angle;
}
