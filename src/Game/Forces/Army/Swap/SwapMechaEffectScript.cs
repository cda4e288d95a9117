using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Squads;

namespace Quellmarch.Army;

/// <summary>Rings of light take a mecha apart, and later assemble a different one.</summary>
public sealed class SwapMechaEffectScript : SwapUnitEffectScript
{
    private const string GenericOut = "mecha_swap_animation_out", GenericIn = "mecha_swap_animation_in";
    private const string ShadowOut = "mecha_shadow_swap_out", ShadowIn = "mecha_shadow_swap_in";

    /// <summary>The rings.</summary>
    public SpriteAnimator swapGenericAnimator = null!;

    /// <summary>The mecha.</summary>
    public SpriteAnimator swapSpecificAnimator = null!;
    public SpriteAnimator swapShadowAnimator = null!;

    private Clip genericOut = null!, genericIn = null!;

    public override float GetDuration() => genericOut.Duration + genericIn.Duration;

    protected override void OnCreate()
    {
        genericOut = SpriteCache.Instance.GetAnimation(GenericOut);
        genericIn = SpriteCache.Instance.GetAnimation(GenericIn);
        swapGenericAnimator.FrameEvent.Add(HandleFrameEvent);
        swapGenericAnimator.Completed.Add(HandleCompleted);
        swapSpecificAnimator.Completed.Add((_, _) => ShowMecha(swapGenericAnimator.CurrentClip == genericIn));
    }

    protected override void StartAnimationOut()
    {
        CopyFlip(swapSpecificAnimator.Object, target!);
        Play(swapGenericAnimator, genericOut);
        Play(swapSpecificAnimator, SpriteCache.Instance.GetAnimation(target!.Get<UnitArmySwapScript>()!.unitArmorTeleportOutAnimationName));
        Play(swapShadowAnimator, SpriteCache.Instance.GetAnimation(ShadowOut));
    }

    protected override void StartAnimationIn()
    {
        CopyFlip(target!, swapSpecificAnimator.Object);
        ShowMecha(false);
        Play(swapGenericAnimator, genericIn);
    }

    private void ShowMecha(bool shown)
    {
        swapSpecificAnimator.Object.SetActive(shown);
        swapShadowAnimator.Object.SetActive(shown);
    }

    private void HandleFrameEvent(SpriteAnimator rings, Clip clip, int frame)
    {
        if (clip != genericIn || clip.Frames[frame].EventInt != 1) return;
        Play(swapSpecificAnimator, SpriteCache.Instance.GetAnimation(target!.Get<UnitArmySwapScript>()!.unitArmorTeleportInAnimationName));
        Play(swapShadowAnimator, SpriteCache.Instance.GetAnimation(ShadowIn));
    }

    private void HandleCompleted(SpriteAnimator rings, Clip clip)
    {
        if (clip == genericOut) OnEventSwapOutEffectCompleted();
        else OnEventSwapInEffectCompleted();
    }
}
