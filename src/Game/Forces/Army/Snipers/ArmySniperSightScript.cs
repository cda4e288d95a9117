using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Army;

/// <summary>Marks the target of a sniper. It follows the target without being attached to it, so it doesn't disappear together with it.</summary>
public sealed class ArmySniperSightScript : Component, Poolable
{
    [NameOf("clip")] public string animationName = "";

    /// <summary>If content sets none, the one on the same object is used.</summary>
    public SpriteAnimator? animator;

    private PoolableStructReference<TargetableBehaviour> targetRef;
    private Clip? animationClip;

    public void Target(TargetableBehaviour target)
    {
        animationClip ??= SpriteCache.Instance.GetAnimation(animationName);
        animator!.PlayFromFrame(animationClip, 0);
        targetRef.Reference = target;
        Follow(target);
    }

    public void Untarget() => targetRef.Reference = null;

    public void SetAnimationClip(Clip clip) => animationClip = clip;

    public void OnPooled() => Untarget();

    protected override void OnCreate()
    {
        if (animator == null) animator = GetInChildren<SpriteAnimator>();
    }

    protected override void OnLateFrame()
    {
        if (targetRef.Reference is { } target) Follow(target);
    }

    private void Follow(TargetableBehaviour target) =>
        Transform.Place(target.Transform.Shown + new Vector3(0, target.GetTargetPoint3d().Z, 0));
}
