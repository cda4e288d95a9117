using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Squads;

namespace Quellmarch.Army;

/// <summary>A master dissolves into light, and a different one steps out of it.</summary>
public sealed class SwapMasterEffectScript : SwapUnitEffectScript
{
    public SpriteAnimator swapSpecificAnimator = null!;

    private Clip? swapSpecificOutAnimationClip, swapSpecificInAnimationClip;

    /// <summary>Uses the clips of the current target.</summary>
    public override float GetDuration() => swapSpecificOutAnimationClip!.Duration + swapSpecificInAnimationClip!.Duration;

    public override void SetTarget(SceneObject target)
    {
        base.SetTarget(target);
        var unit = target.Get<UnitArmySwapScript>()!;
        swapSpecificOutAnimationClip = SpriteCache.Instance.GetAnimation(unit.unitArmorTeleportOutAnimationName);
        swapSpecificInAnimationClip = SpriteCache.Instance.GetAnimation(unit.unitArmorTeleportInAnimationName);
    }

    protected override void OnCreate() => swapSpecificAnimator.Completed.Add(HandleCompleted);

    protected override void StartAnimationOut()
    {
        CopyFlip(swapSpecificAnimator.Object, target!);
        Play(swapSpecificAnimator, swapSpecificOutAnimationClip!);
    }

    protected override void StartAnimationIn()
    {
        CopyFlip(target!, swapSpecificAnimator.Object);
        Play(swapSpecificAnimator, swapSpecificInAnimationClip!);
    }

    private void HandleCompleted(SpriteAnimator animator, Clip clip)
    {
        if (clip == swapSpecificInAnimationClip) OnEventSwapInEffectCompleted();
        else OnEventSwapOutEffectCompleted();
    }
}
