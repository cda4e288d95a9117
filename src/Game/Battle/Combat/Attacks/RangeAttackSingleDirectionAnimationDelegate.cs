using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Combat;

/// <summary>Uses the same clip for all directions.</summary>
public sealed class RangeAttackSingleDirectionAnimationDelegate : RangeAttackAnimationDelegate, Skinnable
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

    public void UpdateSkin(string postfix)
    {
        shootClipName += postfix;
        shootClip = FindClip(shootClipName);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        shootClip = FindClip(shootClipName);
    }
}
