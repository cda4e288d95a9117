using Quellmarch.Engine.Sprites;

namespace Quellmarch.Toolbox;

/// <summary>Starts the default clip at a later frame, so that neighbors don't move in sync.</summary>
public sealed class DelayAnimationScript : Component
{
    public int frame = 1;

    protected override void OnStart()
    {
        var animationPlayer = Get<SpriteAnimator>();
        if (animationPlayer != null && animationPlayer.DefaultClip != null) animationPlayer.PlayFromFrame(animationPlayer.DefaultClip, frame);
    }
}
