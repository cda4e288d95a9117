using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;

namespace Quellmarch.Windows;

/// <summary>Plays two states of an animator. Each of them reports its end.</summary>
public sealed class WindowTransitionAnimatorImpl : Component, WindowTransition
{
    private const float FirstStep = 0.01f;

    /// <summary>If null, the animator on the same object is used.</summary>
    public StateAnimator? animator;

    [StateOf(nameof(animator), Awaits = nameof(OnOpenCompleted))] public string openAnimationName = "Open";
    [StateOf(nameof(animator), Awaits = nameof(OnCloseCompleted))] public string closeAnimationName = "Close";

    // Only the latest caller is told.
    private Action<WindowTransition>? openCallback, closeCallback;

    public void Open(Action<WindowTransition>? completed = null)
    {
        openCallback = completed;
        animator!.Play(openAnimationName);
        animator.Advance(FirstStep);
    }

    public void Close(Action<WindowTransition>? completed = null)
    {
        closeCallback = completed;
        animator!.Play(closeAnimationName);
    }

    public void OnOpenCompleted() => Tell(ref openCallback);

    public void OnCloseCompleted() => Tell(ref closeCallback);

    protected override void OnCreate()
    {
        if (animator == null) animator = Get<StateAnimator>();
    }

    private void Tell(ref Action<WindowTransition>? callback)
    {
        var told = callback;
        callback = null;
        told?.Invoke(this);
    }
}
