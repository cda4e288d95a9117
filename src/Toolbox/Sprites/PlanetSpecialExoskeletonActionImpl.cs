using Quellmarch.Menus;
using Quellmarch.Presentation;

namespace Quellmarch.Toolbox;

/// <summary>Idles, performs an action for a while, and then ends.</summary>
public sealed class PlanetSpecialExoskeletonActionImpl : PlanetSpecialExoskeleton
{
    public ExoSkeletonAnimator animator = null!;
    [MoveOf(nameof(animator), Loops = true)] public string idleAnimation = "Idle", actionLoopAnimation = "Action";
    [MoveOf(nameof(animator))] public string actionEndAnimation = "End";
    public Interval randomIdleTime = new(4, 9), randomLoopTime = new(2, 4);

    public PlanetSpecialExoskeletonActionImpl() => autostart = false;

    protected override IEnumerator<Wait> Steps()
    {
        while (true)
        {
            yield return Loop(animator, idleAnimation, randomIdleTime);
            yield return Loop(animator, actionLoopAnimation, randomLoopTime);
            yield return Once(animator, actionEndAnimation);
        }
    }
}
