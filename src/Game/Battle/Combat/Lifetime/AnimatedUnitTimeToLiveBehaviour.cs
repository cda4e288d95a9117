using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Combat;

/// <summary>Deactivates the unit and shows a clip. The unit disappears after the clip's duration, even if the clip is replaced.</summary>
public sealed class AnimatedUnitTimeToLiveBehaviour : UnitTimeToLiveBehaviour
{
    public SpriteAnimator animator = null!;
    [NameOf("clip")] public string animationName = "";

    private Clip animationClip = null!;
    private Action leave = null!;

    public override void SelfDestruct()
    {
        if (destroying) return;
        destroying = true;
        if (disableAction != null) disableAction.DisableObject(stopRunningAction: true);
        animator.PlayFromFrame(animationClip, 0);
        Work.Call(Object, animationClip.Frames.Length / animationClip.FramesPerSecond, leave);
        EventDestroyed.Raise(this);
    }

    public override void OnPooled()
    {
        if (destroying) Work.Cancel(Object);
        base.OnPooled();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        animationClip = SpriteCache.Instance.GetAnimation(animationName);
        leave = Leave;
    }
}
