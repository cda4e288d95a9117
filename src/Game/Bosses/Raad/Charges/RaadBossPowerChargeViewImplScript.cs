using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Bosses;

/// <summary>Shows a charge with clips: first it appears, and then one clip follows the other while it fills up.</summary>
public sealed class RaadBossPowerChargeViewImplScript : RaadBossPowerChargeView
{
    public SpriteAnimator animator = null!;

    /// <summary>How it appears. Without a name, it is there immediately.</summary>
    public Sprite2dCachedAnimationClip startAnimation = new();

    /// <summary>From empty to full.</summary>
    public Sprite2dCachedAnimationClip[] animations = [];

    private bool starting;

    private bool HasStart => startAnimation.animationName.Length > 0;

    public override void StartLoading()
    {
        Object.SetActive(true);
        starting = HasStart;
        if (starting) animator.PlayFromFrame(startAnimation.AnimationClip, 0);
        else Fill(0);
    }

    public override void StopLoading() => Object.SetActive(false);

    public override void Fill(float amount)
    {
        if (starting) return;
        var clip = animations[Math.Clamp((int)(animations.Length * amount), 0, animations.Length - 1)].AnimationClip;
        if (!animator.IsPlaying(clip)) animator.Play(clip);
    }

    public override void SetHidden(bool hidden) => Object.SetActive(!hidden);

    protected override void OnCreate()
    {
        animator.Completed.Add(OnClipCompleted);
        StopLoading();
    }

    private void OnClipCompleted(SpriteAnimator from, Clip clip)
    {
        if (!HasStart || !ReferenceEquals(clip, startAnimation.AnimationClip)) return;
        starting = false;
        Fill(0);
    }
}
