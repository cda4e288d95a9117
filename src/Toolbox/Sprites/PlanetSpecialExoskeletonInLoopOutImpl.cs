using Quellmarch.Menus;
using Quellmarch.Presentation;

namespace Quellmarch.Toolbox;

/// <summary>Arrives and leaves repeatedly, with a pause after each.</summary>
public sealed class PlanetSpecialExoskeletonInLoopOutImpl : PlanetSpecialExoskeleton
{
    public ExoSkeletonAnimator animator = null!;
    [MoveOf(nameof(animator))] public string inAnimation = "In", outAnimation = "Out";
    [MoveOf(nameof(animator), Loops = true)] public string loopAnimation = "Loop";

    /// <summary>The pauses after the arrival and after the departure. 0 means no pause.</summary>
    public Interval randomLoopTime1 = new(), randomLoopTime2 = new();

    protected override IEnumerator<Wait> Steps()
    {
        while (true)
        {
            yield return Once(animator, inAnimation);
            if (randomLoopTime1.NonZero()) yield return Loop(animator, loopAnimation, randomLoopTime1);
            yield return Once(animator, outAnimation);
            if (randomLoopTime2.NonZero()) yield return Loop(animator, loopAnimation, randomLoopTime2);
        }
    }
}
