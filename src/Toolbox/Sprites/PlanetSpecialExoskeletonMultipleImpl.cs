using Quellmarch.Menus;
using Quellmarch.Presentation;

namespace Quellmarch.Toolbox;

/// <summary>Several figures that do the same together.</summary>
public sealed class PlanetSpecialExoskeletonMultipleImpl : PlanetSpecialExoskeleton
{
    public List<ExoSkeletonAnimator> animators = [];
    public string idleAnimation = "Idle", actionAnimation = "Action";
    public Interval randomIdleTime = new(4, 9);

    protected override IEnumerator<Wait> Steps()
    {
        while (true)
        {
            foreach (var animator in animators) animator.Play(idleAnimation, looping: true);
            yield return Wait.Seconds(randomIdleTime.Random());
            foreach (var animator in animators) animator.Play(actionAnimation, looping: false);
            yield return Wait.While(() => animators[0].IsPlaying);
        }
    }
}
