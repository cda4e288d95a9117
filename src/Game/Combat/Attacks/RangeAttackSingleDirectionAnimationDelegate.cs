using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Combat;

/// <summary>One clip for every direction.</summary>
public class RangeAttackSingleDirectionAnimationDelegate : RangeAttackAnimationDelegate
{
    [NameOf("clip")] public string shootClipName = "";
    public bool dontFlip;

    private Clip? shootClip;

    public override void UpdateAnimation(TargetableBehaviour target)
    {
        FaceTarget(target);
        if (animator != null && shootClip != null) animator.Play(shootClip);
    }

    public override void FaceTarget(TargetableBehaviour target)
    {
        if (!dontFlip) FlipX(target.GetTargetPoint().X < Position.X);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        shootClip = FindClip(shootClipName);
    }
}
