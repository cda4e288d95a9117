using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Units;

/// <summary>
/// The resting state of a unit that has nothing to do. This never becomes the running action. It has the lowest priority, so if it is
/// asked, no other action wanted to run. Then it counts the time and shows the unit at rest.
/// </summary>
public class IdleBehaviour : ActionBehaviour, Poolable
{
    [NameOf("clip")] public string idleClipName = "";
    public SpriteAnimator? animator;

    /// <summary>Starts the clip at a random frame, so that the units of a crowd don't move in sync.</summary>
    public bool random;

    protected Clip? idleClip;

    private HealthBehaviour? health;
    private NavMovementBehaviour? navMovement;
    private UnitAnimationsDelegate? animationDelegate;

    /// <summary>Seconds since the unit's last activity.</summary>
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

    /// <summary>Stops at the first frame of its clip.</summary>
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
