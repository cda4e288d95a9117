using Quellmarch.Menus;
using Quellmarch.Presentation;

namespace Quellmarch.Toolbox;

/// <summary>Is there from the beginning, and leaves on request.</summary>
public sealed class PlanetSpecialExoskeletonLoopOutImpl : PlanetSpecialExoskeleton
{
    public ExoSkeletonAnimator animator = null!;

    /// <summary>Empty if the figure is hidden until it leaves.</summary>
    [MoveOf(nameof(animator), Loops = true)] public string loopAnimation = "Loop";
    [MoveOf(nameof(animator))] public string outAnimation = "Out";

    public PlanetSpecialExoskeletonLoopOutImpl() => autostart = false;

    public Event EventOutAnimationCompleted { get; } = new();

    public override bool Reports => true;

    public override void RegisterOnCompleteCallback(Action completed) => EventOutAnimationCompleted.Add(completed);

    protected override IEnumerator<Wait> Steps()
    {
        yield return Once(animator, outAnimation);
        EventOutAnimationCompleted.Raise();
    }

    protected override void OnStart()
    {
        if (loopAnimation.Length > 0 && !animator.IsPlaying) animator.Play(loopAnimation, looping: true);
    }
}
