using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;

namespace Quellmarch.Menus;

/// <summary>Uses the states of an animator, which report their end.</summary>
public class LevelSelectionFeatureAnimatorDelegate : LevelSelectionFeatureActionDelegate
{
    private const float FirstStep = 0.0001f;

    public StateAnimator animator = null!;
    [StateOf(nameof(animator))] public string initialAnimationName = "";
    [StateOf(nameof(animator), Awaits = nameof(OnAnimationCompleted))] public string showAnimationName = "Show";
    [StateOf(nameof(animator), Awaits = nameof(OnAnimationCompleted))] public string hideAnimationName = "Hide";

    private Action? onShowCompletedCallback;

    public override void PlayInit()
    {
        if (initialAnimationName.Length > 0) Play(initialAnimationName);
    }

    public override void PlayShow(Action completed)
    {
        if (showAnimationName.Length == 0)
        {
            completed();
            return;
        }
        onShowCompletedCallback = completed;
        Play(showAnimationName);
    }

    public override void PlayHide(bool animate)
    {
        if (animate && hideAnimationName.Length > 0) Play(hideAnimationName);
        else SwitchOff();
    }

    protected override void OnCreate()
    {
        if (animator.Get<AnimationEventsDelegate>() is AnimationEventsDelegate events) events.EventAnimationCompleted.Add(OnAnimationCompleted);
    }

    private void OnAnimationCompleted(string name)
    {
        if (name == showAnimationName) onShowCompletedCallback?.Invoke();
        if (name == hideAnimationName) SwitchOff();
    }

    private void Play(string state)
    {
        animator.Object.SetActive(true);
        animator.Enabled = true;
        animator.Play(state, from: 0);
        animator.Advance(FirstStep); // shows the first pose in this frame
    }

    private void SwitchOff()
    {
        animator.Object.SetActive(false);
        animator.Enabled = false;
    }
}
