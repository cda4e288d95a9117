using Quellmarch.Battlefield;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Developer;

/// <summary>Stops a clip while it isn't visible. Only for decoration, because the actions of units depend on their clips.</summary>
internal sealed class MyDisableAnimationWhenNotVisibleScript : Component
{
    private SpriteAnimator animator = null!;
    private VisibleComponent visible = null!;

    protected override void OnCreate() => (animator, visible) = (Get<SpriteAnimator>()!, Get<VisibleComponent>()!);

    protected override void OnLateFrame()
    {
        if (visible.IsVisible() != animator.Paused) return;
        if (animator.Paused) animator.Resume();
        else animator.Pause();
    }
}
