using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Presentation;

namespace Quellmarch.Units;

/// <summary>
/// What a unit does when it does nothing. It never runs itself: it is the last to be asked, and if it is asked, nothing else
/// wanted to run. Then it counts the time and shows the unit at rest.
/// </summary>
public class IdleBehaviour : ActionBehaviour, Poolable
{
    [NameOf("clip")] public string idleClipName = "";
    public SpriteAnimator? animator;

    /// <summary>Begins the clip anywhere, so that a crowd doesn't breathe in step.</summary>
    public bool random;

    protected Clip? idleClip;

    private HealthBehaviour? health;
    private NavMovementBehaviour? navMovement;
    private UnitAnimationsDelegate? animationDelegate;

    /// <summary>Seconds since the unit last did something.</summary>
    public float IdleTime { get; private set; }

    public Clip? GetIdleClip() => idleClip;

    public void SetIdleClip(Clip? clip) => idleClip = clip;

    public virtual void Configure(string idleAnimationClipName, SpriteAnimator animator)
    {
        idleClipName = idleAnimationClipName;
        this.animator = animator;
        idleClip = SpriteCache.Instance.GetAnimation(idleAnimationClipName);
    }

    public override bool Run()
    {
        if (health != null && !health.IsAlive() || Exists(actions) && actions.HasActionRunning())
        {
            IdleTime = 0;
            return false;
        }
        IdleTime += Time.Delta;
        if (navMovement == null || !navMovement.Move()) PlayIdleAnimation();
        return false;
    }

    public virtual void PlayIdleAnimation()
    {
        if (Exists(animationDelegate))
        {
            animationDelegate.PlayIdleAnimation();
            return;
        }
        if (animator == null || idleClip == null || IsPlayingIdleAnimation()) return;
        animator.PlayFromFrame(idleClip, random ? Rng.Range(0, idleClip.Frames.Length - 1) : 0);
    }

    public bool IsPlayingIdleAnimation() => idleClip != null && animator != null && animator.IsPlaying(idleClip);

    /// <summary>Stands still on the first picture of its clip.</summary>
    public void SetIdle()
    {
        if (animator == null) return;
        if (idleClip != null) animator.PlayFromFrame(idleClip, 0);
        animator.Stop();
    }

    public virtual void OnSpawned() { }

    public virtual void OnPooled()
    {
        SetIdle();
        IdleTime = 0;
    }

    protected override void OnCreate()
    {
        animationDelegate = Get<UnitAnimationsDelegate>();
        if (animator == null) animator = Get<SpriteAnimator>();
        health = Get<HealthBehaviour>();
        if (!Exists(animationDelegate) && idleClipName.Length > 0) idleClip = SpriteCache.Instance.GetAnimation(idleClipName);
    }

    protected override void OnEnable() => navMovement = Get<NavMovementBehaviour>();
}
