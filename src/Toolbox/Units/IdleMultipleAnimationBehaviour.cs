using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Units;

namespace Quellmarch.Toolbox;

/// <summary>Shows the resting unit from behind or from the front, depending on its last movement.</summary>
public sealed class IdleMultipleAnimationBehaviour : IdleBehaviour
{
    public MovementMultipleAnimationDelegate? movementAnimationDelegate;
    [NameOf("clip")] public string idleUpClipName = "";
    [NameOf("clip")] public string idleDownClipName = "";

    private Clip? idleUpClip;
    private Clip? idleDownClip;

    public override void PlayIdleAnimation()
    {
        idleClip = movementAnimationDelegate != null && movementAnimationDelegate.IsMovingUp() ? idleUpClip : idleDownClip;
        base.PlayIdleAnimation();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        idleUpClip = SpriteCache.Instance.GetAnimation(idleUpClipName);
        idleDownClip = SpriteCache.Instance.GetAnimation(idleDownClipName);
    }
}
