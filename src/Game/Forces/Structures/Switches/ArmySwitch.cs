using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Structures;

/// <summary>A switch that stays on after a capture and lights up its surroundings.</summary>
public sealed class ArmySwitch : Component
{
    [NameOf("clip")] public string idleAnimation = "army_switch_on", loopAnimation = "army_switch_on_loop";

    public FixedUnitVisionScript fixedVision = null!;

    private SpriteAnimator switchAnimator = null!; // set in OnStart

    protected override void OnStart()
    {
        switchAnimator = Get<SpriteAnimator>()!;
        Get<CapturableScript>()!.EventOnCaptured.Add(HandleCaptured);
        fixedVision.Enabled = false;
    }

    private void HandleCaptured(CapturableScript capturable)
    {
        switchAnimator.Play(SpriteCache.Instance.GetAnimation(idleAnimation));
        switchAnimator.Completed.Add(PlayLoop);
        fixedVision.Enabled = true;
    }

    private void PlayLoop(SpriteAnimator animator, Clip clip)
    {
        animator.Completed.Remove(PlayLoop);
        animator.Play(SpriteCache.Instance.GetAnimation(loopAnimation));
    }
}
