using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Squads;

namespace Quellmarch.Army;

/// <summary>A soldier takes off his armor inside a cone of light, and then puts on a different one.</summary>
public sealed class SwapUnitArmyEffectScript : SwapUnitEffectScript
{
    private const string RingsStart = "army_unit_swap_cone_start", RingsLoop = "army_unit_swap_cone_loop", RingsEnd = "army_unit_swap_cone_end";
    private const string DecalIdle = "army_unit_swap_decal_idle", DecalOut = "army_unit_swap_decal_out";

    public SpriteAnimator decal = null!;
    public SpriteAnimator nakedSoldier = null!;
    public SpriteAnimator protectionRings = null!;
    public SpriteAnimator armor = null!;

    private Clip start = null!, loop = null!, end = null!;

    public override float GetDuration() => start.Duration + end.Duration;

    protected override void OnCreate()
    {
        start = SpriteCache.Instance.GetAnimation(RingsStart);
        loop = SpriteCache.Instance.GetAnimation(RingsLoop);
        end = SpriteCache.Instance.GetAnimation(RingsEnd);
        protectionRings.FrameEvent.Add(HandleFrameEvent);
        protectionRings.Completed.Add(HandleCompleted);
    }

    protected override void StartAnimationOut()
    {
        var unit = target!.Get<UnitArmySwapScript>()!;
        Play(nakedSoldier, SpriteCache.Instance.GetAnimation(unit.unitTeleportAnimationName));
        nakedSoldier.Object.SetActive(false);
        CopyFlip(nakedSoldier.Object, target);
        CopyFlip(armor.Object, target);
        Play(armor, SpriteCache.Instance.GetAnimation(unit.unitArmorTeleportOutAnimationName));
        Play(protectionRings, start);
        Play(decal, SpriteCache.Instance.GetAnimation(DecalIdle));
    }

    protected override void StartAnimationIn()
    {
        CopyFlip(target!, armor.Object);
        Play(armor, SpriteCache.Instance.GetAnimation(target!.Get<UnitArmySwapScript>()!.unitArmorTeleportInAnimationName));
        Play(protectionRings, end);
        Play(decal, SpriteCache.Instance.GetAnimation(DecalOut));
    }

    private void HandleFrameEvent(SpriteAnimator rings, Clip clip, int frame)
    {
        if (clip.Frames[frame].EventInt != 1) return;
        if (clip == start) nakedSoldier.Object.SetActive(true);
        else if (clip == end) nakedSoldier.Object.SetActive(false);
    }

    private void HandleCompleted(SpriteAnimator rings, Clip clip)
    {
        if (clip == start)
        {
            Play(protectionRings, loop);
            OnEventSwapOutEffectCompleted();
        }
        else if (clip == end) OnEventSwapInEffectCompleted();
    }
}
