using Quellmarch.Engine.Interface;

namespace Quellmarch.Presentation;

/// <summary>Plays the states of its object's animator for scripts, and reports their events with the name of the state.</summary>
public class AnimationController : Component
{
    private StateAnimator? animator;

    /// <summary>Passes the state and the text of the event.</summary>
    public Event<string, string> EventAnimation { get; } = new();

    public Event<AnimationController, string> EventAnimationCompleted { get; } = new();

    private StateAnimator Animator
    {
        get
        {
            if (animator == null) animator = Get<StateAnimator>();
            return animator!;
        }
    }

    public virtual void PlayAnimation(string name) => Animator.Play(name);

    public virtual bool IsPlayingAnimation(string name) => Animator.CurrentState() == name;

    /// <summary>Called by the animator's states.</summary>
    public void OnAnimationEvent(string text) => EventAnimation.Raise(Animator.CurrentState(), text);

    protected override void OnCreate() => Animator.Completed.Add(OnStateExit);

    protected override void OnDestroy()
    {
        if (animator != null) animator.Completed.Remove(OnStateExit);
    }

    private void OnStateExit(StateAnimator from, string state) => EventAnimationCompleted.Raise(this, state);
}
