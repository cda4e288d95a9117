using Quellmarch.Menus;
using Quellmarch.Presentation;

namespace Quellmarch.Toolbox;

/// <summary>A cut-out figure that circles the planet.</summary>
public sealed class PlanetSpecialFloatingExoSkeletonImpl : PlanetSpecialFloatingObjectImpl
{
    public ExoSkeletonAnimator animator = null!;
    [MoveOf(nameof(animator))] public string fadeInAnimationName = "Fade_In", fadeOutAnimationName = "Fade_Out";
    [MoveOf(nameof(animator), Loops = true)] public string loopAnimationName = "WaveFlag";

    public override void FadeIn()
    {
        base.FadeIn();
        Work.Start(this, Come());
    }

    public override void FadeOut()
    {
        base.FadeOut();
        Work.Start(this, Go());
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        animator.Object.SetActive(false);
    }

    private IEnumerator<Wait> Come()
    {
        animator.Object.SetActive(true);
        if (fadeInAnimationName.Length > 0)
        {
            animator.Play(fadeInAnimationName, looping: false);
            yield return Wait.While(() => animator.IsPlaying);
        }
        if (!fadingOut) animator.Play(loopAnimationName, looping: true);
    }

    private IEnumerator<Wait> Go()
    {
        if (fadeOutAnimationName.Length > 0)
        {
            animator.Play(fadeOutAnimationName, looping: false);
            yield return Wait.While(() => animator.IsPlaying);
        }
        if (fadingOut) animator.Object.SetActive(false);
    }
}
