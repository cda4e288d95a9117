using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Effects;

// One use of the effect from start to end.
public partial class TeleportEffectScript
{
    private void Start(SceneObject target, float delay, bool isHeard)
    {
        IsTeleporting = true;
        this.target = target;
        var pooled = target.GetInParents<PoolableBehaviour>(includeInactive: true);
        targetLife.Reference = pooled == null ? target : pooled.Object;
        Work.Cancel(delayCallTweenId);
        delayCallTweenId = Work.Call(Object, delay, flash);
        if (isHeard) teleportSound.Play(target.Transform);
    }

    private void Flash()
    {
        if (GetEffectTarget() is not { Exists: true } target)
        {
            Complete();
            return;
        }
        Configure(target);
        if (showRays) raysAnimator.PlayFromFrame(raysTeleportInClip, 0);
        whiteEffect.Alpha = 0;
        Tween.Alpha(whiteEffect.Object, 1, FramesToSwitch / raysTeleportInClip.FramesPerSecond).OnComplete(@switch);
    }

    private void Configure(SceneObject target)
    {
        var source = GetSource(target);
        if (source == null) throw new InvalidOperationException($"{target.Path} has no sprite that could be beamed");

        SetPartsActive(true);
        whiteEffect.Object.SetLayerRecursively(target.Layer);
        teleportMaterial.Color = EffectColor;
        whiteEffectScript.StartTeleport(source);
        raysAnimator.Transform.SetPosition2(source.Transform.Shown.ToVector2());
        raysAnimator.Transform.LocalScale = new(isBig ? BigScale : 1);
        whiteEffect.Visible = withEffect && source.Visible; // a hidden layer has no silhouette
        raysAnimator.Sprite!.Visible = withEffect && showRays;
        LieBefore(targetLayerBehaviour != null ? targetLayerBehaviour : GetBeamed(target).GetInChildren<LayerBehaviour>(includeInactive: true));
    }

    private static Sprite? GetSource(SceneObject target) => GetBeamed(target).GetInChildren<Sprite>(includeInactive: true);

    private static SceneObject GetBeamed(SceneObject target)
    {
        var other = target.Get<TeleportEffectTeleportable>();
        return Exists(other) ? other.GetTeleportObject() : target;
    }

    private void LieBefore(LayerBehaviour? layer)
    {
        if (layer == null) return;
        whiteEffect.Get<LayerBehaviour>()!.yAdjust = layer.yAdjust + 1;
        raysAnimator.Get<LayerBehaviour>()!.yAdjust = layer.yAdjust + 1;
    }

    private void Switch()
    {
        Tween.Alpha(whiteEffect.Object, 0, FramesAfterSwitch / raysTeleportInClip.FramesPerSecond).OnComplete(endSilhouette);
        OnEventTeleportEffectSwitch();
    }

    private void EndSilhouette()
    {
        whiteEffectScript.StopTeleport();
        if (!showRays) Complete();
    }

    private void Complete()
    {
        SetPartsActive(false);
        Work.Call(Object, 0, complete);
    }

    private void EndLife()
    {
        IsTeleporting = false;
        OnEventTeleportEffectCompleted();
        DestroyTeleport();
    }
}
