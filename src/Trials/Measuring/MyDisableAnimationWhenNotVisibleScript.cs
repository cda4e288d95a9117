using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Developer;

/// <summary>Stops a clip while nobody sees it. For mere decoration: what a unit does hangs on its clips.</summary>
internal sealed class MyDisableAnimationWhenNotVisibleScript : Component
{
    private SpriteAnimator animator = null!; // these from its creation on
    private VisibleComponent visible = null!;

    protected override void OnCreate() => (animator, visible) = (Get<SpriteAnimator>()!, Get<VisibleComponent>()!);

    protected override void OnLateFrame()
    {
        if (visible.IsVisible() != animator.Paused) return;
        if (animator.Paused) animator.Resume();
        else animator.Pause();
    }
}
