using Quellmarch.Presentation;

namespace Quellmarch.Menus;

/// <summary>Idles, and occasionally performs an action.</summary>
public sealed class PlanetSpecialExoskeletonImpl : PlanetSpecialExoskeleton
{
    public ExoSkeletonAnimator animator = null!;
    [MoveOf(nameof(animator), Loops = true)] public string idleAnimation = "Idle";
    [MoveOf(nameof(animator))] public string actionAnimation = "Action";
    public Interval randomIdleTime = new(4, 9);

    protected override IEnumerator<Wait> Steps()
    {
        while (true)
        {
            yield return Loop(animator, idleAnimation, randomIdleTime);
            yield return Once(animator, actionAnimation);
        }
    }
}
