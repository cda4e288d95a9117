using Quellmarch.Presentation;

namespace Quellmarch.Menus;

/// <summary>An animated cut-out figure. Its animator is on a child object, because routines end when their own object is disabled.</summary>
public abstract class PlanetSpecialExoskeleton : Component, PlanetSpecial
{
    public bool autostart = true;

    private bool started;

    public virtual bool Reports => false;

    public void PlayAnimation()
    {
        if (started) return;
        started = true;
        Work.Start(this, Steps());
    }

    public virtual void RegisterOnCompleteCallback(Action completed) =>
        throw new NotSupportedException($"{GetType().Name} never tells that it has arrived");

    protected abstract IEnumerator<Wait> Steps();

    protected override void OnStart()
    {
        if (autostart) PlayAnimation();
    }

    protected static Wait Loop(ExoSkeletonAnimator animator, string name, Interval time)
    {
        animator.Play(name, looping: true);
        return Wait.Seconds(time.Random());
    }

    protected static Wait Once(ExoSkeletonAnimator animator, string name)
    {
        animator.Play(name, looping: false);
        return Wait.While(() => animator.IsPlaying);
    }
}
