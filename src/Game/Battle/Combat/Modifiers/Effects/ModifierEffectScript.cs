using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Combat;

/// <summary>An effect with clips for its start, its duration and its end. Without a clip, it fades.</summary>
[Requires(typeof(LayerBehaviour))]
[Requires(typeof(SpriteAnimator))]
[Requires(typeof(Sprite))]
public sealed class ModifierEffectScript : ModifierEffectBaseScript
{
    private const float LeastScale = 0.01f; // a smaller value means that none is set

    private LayerBehaviour layerScript = null!;
    private SpriteAnimator animator = null!;
    private Sprite sprite = null!;
    private Clip? animationInClip;
    private Clip? animationLoopClip;
    private Clip? animationEndClip;
    private int defaultLayer;
    private float scale = 1;

    public override void Init(Transform target, ModifierEffectConfiguration configuration)
    {
        base.Init(target, configuration);
        animator.Stop();
        var isBig = configuration.considerSize && targetTargetable != null && UnitSizeUtils.Compare(targetTargetable.unitSize, UnitSize.Big) >= 0;
        animationInClip = Find(configuration.animationInName, configuration.animationInNameBig, isBig);
        animationLoopClip = Find(configuration.animationName, configuration.animationNameBig, isBig);
        animationEndClip = Find(configuration.animationOutName, configuration.animationOutNameBig, isBig);
        scale = configuration.defaultScale > LeastScale ? configuration.defaultScale : 1;
        if (!isBig) return;
        if (configuration.bigScale > LeastScale) scale = configuration.bigScale;
        offset = configuration.bigExtraOffset;
        yAdjustOffset += configuration.bigExtraYAdjust;
    }

    public override void StartEffect()
    {
        sprite.Alpha = 1;
        if (animationInClip != null) animator.PlayFromFrame(animationInClip, 0);
        else
        {
            PlayLoop();
            if (configuration.fadeInTime > 0)
            {
                sprite.Alpha = 0;
                CachedTween = Tween.Alpha(Object, 1, configuration.fadeInTime);
            }
        }
        layerScript.SetLayer(configuration.layer);
        sprite.Scale = new Vector3(scale);
    }

    public override void Place()
    {
        var unit = Target;
        if (unit == null) return;
        Object.Layer = unit.Layer;
        var position = unit.Transform.Shown;
        var adjust = targetLayerBehaviour == null ? 0 : targetLayerBehaviour.yAdjust;
        // Units are sorted by their real position, but effects follow the interpolated one. Without this correction, they would be
        // separated between two steps.
        adjust += position.Y - unit.Transform.Position.Y;
        if (targetTargetable != null && !configuration.isOnFloor)
        {
            position += new Vector3(targetTargetable.targetPoint, 0);
            adjust += targetTargetable.targetPoint.Y;
        }
        layerScript.yAdjust = adjust + configuration.yAdjustOffset + yAdjustOffset;
        // The layer manager sets the depth.
        Transform.LocalPosition = new Vector3(position.X + offset.X, position.Y + offset.Y, Transform.LocalPosition.Z);
    }

    public override void EndEffect()
    {
        if (animationEndClip != null)
        {
            animator.PlayFromFrame(animationEndClip, 0);
            EndIn(animationEndClip.Duration);
            return;
        }
        CancelTweens(); // it may still be fading in
        if (configuration.fadeOutTime > 0) CachedTween = Tween.Alpha(Object, 0, configuration.fadeOutTime);
        EndIn(configuration.fadeOutTime);
    }

    public override Transform GetTransform() => Transform;

    public override void OnPooled()
    {
        base.OnPooled();
        Transform.LocalScale = Vector3.One;
        sprite.Scale = Vector3.One;
        sprite.Alpha = 1;
        Object.Layer = defaultLayer;
        offset = Vector2.Zero;
    }

    protected override void OnCreate()
    {
        layerScript = Get<LayerBehaviour>()!;
        animator = Get<SpriteAnimator>()!;
        sprite = Get<Sprite>()!;
        defaultLayer = Object.Layer;
        animator.Completed.Add(OnCompleted);
    }

    protected override void OnDestroy() => animator.Completed.Remove(OnCompleted);

    private static Clip? Find(string name, string bigName, bool isBig) =>
        name.Length == 0 ? null : SpriteCache.Instance.GetAnimation(isBig && bigName.Length > 0 ? bigName : name);

    private void OnCompleted(SpriteAnimator animator, Clip clip)
    {
        if (ReferenceEquals(clip, animationInClip)) PlayLoop();
    }

    private void PlayLoop()
    {
        if (animationLoopClip != null) animator.PlayFromFrame(animationLoopClip, 0);
    }
}
