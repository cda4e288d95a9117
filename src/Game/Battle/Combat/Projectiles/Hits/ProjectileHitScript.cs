using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Combat;

/// <summary>A clip that plays once at a point of impact. Also used for muzzle flashes and launches.</summary>
[Requires(typeof(SpriteAnimator))]
[Requires(typeof(LayerBehaviour))]
public sealed class ProjectileHitScript : Component
{
    /// <summary>Without it, the clip is visible through the fog.</summary>
    [Authored] private SpriteVisibleBoundsProvider? visibleBoundsProvider;

    private readonly AudioHandlerSoundGroup sound = new();
    private SpriteAnimator animator = null!;
    private LayerBehaviour layerScript = null!;
    private Action release = null!;
    private Clip? groundHitAnimationClip, airHitAnimationClip;
    private float yAdjustOffset = 1;
    private float fadeOutTime;
    private int objectLayer;
    private int randomStartAnimationFrame;

    /// <summary>Sets the clip up for one hit.</summary>
    public void Configure(in ProjectileHitConfiguration hitConfiguration)
    {
        groundHitAnimationClip = FindClip(hitConfiguration.groundHitAnimationName);
        airHitAnimationClip = FindClip(hitConfiguration.airHitAnimationName);
        Transform.LocalScale = hitConfiguration.scale == Vector3.Zero ? Vector3.One : hitConfiguration.scale;
        fadeOutTime = hitConfiguration.fadeOutTime;
        Object.Layer = objectLayer; // the last hit may have been hidden
        sound.SetSoundName(hitConfiguration.soundName);
        yAdjustOffset = hitConfiguration.yAdjust + 1;
        randomStartAnimationFrame = hitConfiguration.maxRandomStartAnimationFrame;
    }

    /// <summary>
    /// The position contains the point on the ground and the height above it. If there is a target, the clip is drawn on the target's
    /// layer, just in front of it.
    /// </summary>
    public void Hit(Vector3 position, TargetableBehaviour? target, Vector2 direction,
        bool hitOnTarget, bool hitOnGround, bool rotateToDirection, Layer.LayerName layerName)
    {
        var yAdjust = yAdjustOffset;
        if (target != null)
        {
            var layer = target.Get<LayerBehaviour>();
            if (layer != null) (layerName, yAdjust) = (layer.layerName, yAdjust + layer.yAdjust);
            if (hitOnTarget) position = target.GetTargetPoint3d();
        }
        if (!hitOnGround) yAdjust += position.Z;
        layerScript.SetLayer(layerName, yAdjust);
        Transform.Place(new Vector3(position.X, hitOnGround ? position.Y : position.Y + position.Z, 0));
        Transform.LocalAngle = rotateToDirection ? float.RadiansToDegrees(direction.CCPToAngle()) : 0;

        var clip = hitOnGround ? groundHitAnimationClip : airHitAnimationClip;
        sound.Play(Transform);
        if (clip == null)
        {
            release();
            return;
        }
        animator.PlayFromFrame(clip, GetStartFrame(clip));
        if (visibleBoundsProvider != null && VisionSystemScript.Instance is { Exists: true } vision)
        {
            var foot = Transform.Position.ToVector2() - new Vector2(0, yAdjust);
            VisiblityLayers.SetVisibility(Object, vision.InsideTeamVision(Players.GetPlayerNumber(Players.PLAYER_0), foot, visibleBoundsProvider.GetBounds()));
        }
    }

    protected override void OnCreate()
    {
        objectLayer = Object.Layer;
        animator = Get<SpriteAnimator>()!;
        layerScript = Get<LayerBehaviour>()!;
        release = () => PoolManager.ReturnToPoolOrDestroy(Object);
        animator.Completed.Add(OnClipCompleted);
    }

    protected override void OnEnable() => animator.Sprite!.Alpha = 1;

    protected override void OnDisable()
    {
        groundHitAnimationClip = airHitAnimationClip = null;
        Transform.LocalScale = Vector3.One;
    }

    protected override void OnDestroy() => animator.Completed.Remove(OnClipCompleted);

    /// <summary>Null without a name, because some hits are only visible on the ground or only in the air.</summary>
    private static Clip? FindClip(string name) => name.Length == 0 ? null : SpriteCache.Instance.GetAnimation(name);

    private int GetStartFrame(Clip clip) =>
        randomStartAnimationFrame < 1 ? 0 : Math.Min(Rng.Range(0, randomStartAnimationFrame + 1), clip.Frames.Length - 1);

    private void OnClipCompleted(SpriteAnimator animator, Clip clip)
    {
        if (!IsActiveAndEnabled) return;
        if (fadeOutTime <= 0) release();
        else Tween.Alpha(Object, 0, fadeOutTime).OnComplete(release);
    }
}
