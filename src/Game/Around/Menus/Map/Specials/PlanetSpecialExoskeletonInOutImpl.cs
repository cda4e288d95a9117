using Quellmarch.Presentation;

namespace Quellmarch.Menus;

/// <summary>Arrives, stays for a while, leaves, and is away for a while.</summary>
public sealed class PlanetSpecialExoskeletonInOutImpl : PlanetSpecialExoskeleton
{
    public ExoSkeletonAnimator animator = null!;
    [MoveOf(nameof(animator))] public string inAnimation = "In", outAnimation = "Out";
    [MoveOf(nameof(animator), Loops = true)] public string loopAnimation = "Loop";

    /// <summary>Played while it is away. Without it, the figure is hidden.</summary>
    [MoveOf(nameof(animator), Loops = true)] public string hiddenAnimation = "";

    public Interval startDelayTime = new(), randomLoopTime = new(3, 6), randomHiddenTime = new();

    /// <summary>How often the loop is played; 0 uses a duration instead.</summary>
    public int loopCount;

    protected override IEnumerator<Wait> Steps()
    {
        yield return Wait.Seconds(startDelayTime.Random());
        while (true)
        {
            if (animator.AnimationName != loopAnimation) yield return Once(animator, inAnimation);
            if (loopCount < 1) yield return Loop(animator, loopAnimation, randomLoopTime);
            for (var i = 0; i < loopCount; i++) yield return Once(animator, loopAnimation);
            yield return Once(animator, outAnimation);
            if (hiddenAnimation.Length > 0) animator.Play(hiddenAnimation, looping: true);
            else if (randomHiddenTime.NonZero()) animator.Object.SetActive(false);
            yield return Wait.Seconds(randomHiddenTime.Random());
            animator.Object.SetActive(true);
        }
    }
}
