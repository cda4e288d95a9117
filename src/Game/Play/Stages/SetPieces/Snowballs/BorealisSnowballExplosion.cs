using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>Flying snow where a snowball has come down.</summary>
public sealed class BorealisSnowballExplosion : Component
{
    public SpriteAnimator explosionExoAnimator = null!;

    /// <summary>The object disappears at the end of this clip.</summary>
    [NameOf("clip"), EndAwaited] public string exoAnimation = "borealis_snowball_impact";

    public void Init() => explosionExoAnimator.PlayFromFrame(SpriteCache.Instance.GetAnimation(exoAnimation), 0);

    protected override void OnCreate() => explosionExoAnimator.Completed.Add(HandleEnd);

    protected override void OnDestroy() => explosionExoAnimator.Completed.Remove(HandleEnd);

    private void HandleEnd(SpriteAnimator animator, Clip clip)
    {
        if (clip.Name != exoAnimation) return;
        animator.Stop();
        PoolManager.ReturnToPoolOrDestroy(Object);
    }
}
