using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Presentation;

namespace Quellmarch.Combat;

/// <summary>
/// A gun that turns toward its target. Its clip shows it from straight down to straight up in even steps; to the left the
/// same pictures are mirrored. Angles are degrees within −180 and 180.
/// </summary>
public class RotationTrackingBehaviour : Component, Stuneable, Poolable
{
    /// <summary>Of guns that come out of a pool.</summary>
    private const float defaultCurrentAngle = -90;
    private const float Turned = 0.01f; // a smaller step is none

    /// <summary>The child "Gun", if content names none.</summary>
    public SceneObject? gun;
    public SpriteAnimator? gunAnimator;
    [NameOf("clip")] public string rotationAnimationName = "";

    /// <summary>Seconds for a full turn.</summary>
    public float timeToOneRotation = 1;

    /// <summary>The point around which it turns; without one, its own object's.</summary>
    public Transform? rotationCenter;

    [NotAuthored] public float currentAngle;

    /// <summary>Between two pictures. Who is off by up to half of it can be shot at.</summary>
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

    /// <summary>Where a point of the gun, such as its muzzle, is on the picture that is shown: from the unit, with its height in z.</summary>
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

    /// <summary>Where to point while there is no target, until it does.</summary>
    public void SetTargetPosition(Vector2 point) => defaultTargetPosition = point;

    /// <summary>One step of a turn toward the target; false when it points there.</summary>
    public bool SetPoint() => SetPointToPosition(attackTarget.GetTargetPosition().ToVector2());

    /// <summary>One step of a turn toward a point; false when it points there.</summary>
    public bool SetPointToPosition(Vector2 point, float epsilon = Turned)
    {
        if (disabled) return false;
        var way = Utils.MinimumAngle(currentAngle, GetAngleTo(Centre, point));
        var step = MathF.CopySign(Math.Min(GetMaxRotationSpeed() * Time.Delta, MathF.Abs(way)), way);
        currentAngle = Utils.RoundRealAngle(currentAngle + step);
        SetPointToAngle(currentAngle);
        return MathF.Abs(step) >= epsilon;
    }

    /// <summary>At once.</summary>
    public void SetCurrentAngle(float angle)
    {
        if (disabled) return;
        currentAngle = angle;
        SetPointToAngle(angle);
    }

    /// <summary>Shows the gun at an angle without turning it.</summary>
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

    /// <summary>The picture for an angle from −90 to 90; half-way between two, the lower one.</summary>
    public int GetFrameForAngle(float angle)
    {
        var count = GetAnimationCantFrames();
        if (count < 2) return 0;
        const float seam = 0.011f;
        return Math.Clamp((int)MathF.Ceiling((angle + 90 - seam) / angleInterval - 0.5f), 0, count - 1);
    }

    /// <summary>The angle at which the picture was drawn, from −90 to 90.</summary>
    public float GetAngleForFrame() => Fold(currentAngle);

    /// <summary>How far the picture shown at an angle is turned from the first one; negative when it is mirrored.</summary>
    public float GetTruncatedCurrentAngle(float angle)
    {
        var turned = GetFrameForAngle(Fold(angle)) * angleInterval;
        return IsMirrored(angle) ? -turned : turned;
    }

    public virtual void OnSpawned() { }

    public virtual void OnPooled()
    {
        currentAngle = defaultCurrentAngle;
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

    /// <summary>Without a target there is no hurry.</summary>
    private float GetMaxRotationSpeed() => (IsTargeting || defaultTargetPosition == null ? 360 : 180) / timeToOneRotation;

    private static bool IsMirrored(float angle) => angle is > 90 or < -90;

    private static float Fold(float angle) => angle > 90 ? 180 - angle : angle < -90 ? -180 - angle : angle;
}
