using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>A cave that opens as soon as it appears, and stays open.</summary>
public sealed class Stage18CaveScript : Component
{
    public ExoSkeletonAnimator caveAnimator = null!;
    [MoveOf(nameof(caveAnimator))] public string animationCave = "anim_start";

    protected override void OnStart()
    {
        caveAnimator.animationFinishedEvent.Add((_, _) => caveAnimator.Stop());
        caveAnimator.Play(animationCave, looping: false);
    }
}
