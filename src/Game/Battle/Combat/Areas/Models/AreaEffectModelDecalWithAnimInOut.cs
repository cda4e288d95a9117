using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Combat;

/// <summary>A picture on the ground with clips for its start, its duration and its end. Without an end clip, it fades.</summary>
public class AreaEffectModelDecalWithAnimInOut : AreaEffectModel, Poolable
{
    public SceneObject? decal;
    [NameOf("clip")] public string animationIn = "";
    [NameOf("clip")] public string animationLoop = "";
    [NameOf("clip")] public string animationOut = "";
    public float fadeOut;

    private SpriteAnimator? animator;
    private Clip? awaited;

    public override void Show(AreaEffectBehaviour areaEffect, Action<AreaEffectModel>? onComplete)
    {
        base.Show(areaEffect, onComplete);
        if (decal == null) return;
        if (animator == null)
        {
            animator = decal.Get<SpriteAnimator>()!;
            animator.Completed.Add(OnAnimationCompleted);
        }
        animator.Sprite!.SetAlpha(1);
        if (animationIn.Length > 0) Await(animationIn);
        else
        {
            Report();
            Loop();
        }
    }

    public override void Hide(Action<AreaEffectModel>? onComplete)
    {
        base.Hide(onComplete);
        if (animator == null) Report();
        else if (animationOut.Length > 0) Await(animationOut);
        else
        {
            awaited = null;
            Tween.Alpha(animator.Object, 0, fadeOut).OnComplete(report);
        }
    }

    public void OnPooled()
    {
        awaited = null;
        Forget();
    }

    private void Await(string clip)
    {
        awaited = SpriteCache.Instance.GetAnimation(clip);
        animator!.PlayFromFrame(awaited, 0);
    }

    private void Loop() => animator!.Play(SpriteCache.Instance.GetAnimation(animationLoop));

    private void OnAnimationCompleted(SpriteAnimator animator, Clip clip)
    {
        if (clip != awaited) return;
        awaited = null;
        var isShown = clip.Name == animationIn;
        Report();
        if (isShown) Loop();
    }
}
