using Quellmarch.Presentation;

namespace Quellmarch.Menus;

/// <summary>Arrives and stays.</summary>
public class PlanetSpecialExoskeletonInAndLoopImpl : PlanetSpecialExoskeleton
{
    public ExoSkeletonAnimator animator = null!;
    [MoveOf(nameof(animator))] public string inAnimation = "In";
    [MoveOf(nameof(animator), Loops = true)] public string loopAnimation = "Loop";

    public Event EventInAnimationCompleted { get; } = new();

    public override bool Reports => true;

    public override void RegisterOnCompleteCallback(Action completed) => EventInAnimationCompleted.Add(completed);

    protected override IEnumerator<Wait> Steps()
    {
        yield return Once(animator, inAnimation);
        EventInAnimationCompleted.Raise();
        animator.Play(loopAnimation, looping: true);
    }
}
