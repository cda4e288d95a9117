using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;

namespace Quellmarch.Menus;

/// <summary>A button on the map that opens a window. It appears when the player can use it.</summary>
[Requires(typeof(StateAnimator))]
public sealed class LevelSelectHUDButtonScript : Component
{
    private const string EnableState = "Enable";

    public bool isEnabled = true;

    [Plays(EnableState, Awaits = nameof(OnActivateAnimationCompleted))] private StateAnimator animator = null!;
    private Action? onActivateCompletedCallback;

    public void SetEnabled(bool enabled)
    {
        if (enabled == isEnabled) return;
        isEnabled = enabled;
        Object.SetActive(enabled);
    }

    public void ActivateWithAnimation(Action? completed)
    {
        SetEnabled(true);
        onActivateCompletedCallback = completed;
        animator.Play(EnableState);
    }

    /// <summary>Called by the animation.</summary>
    public void OnActivateAnimationCompleted()
    {
        var completed = onActivateCompletedCallback;
        onActivateCompletedCallback = null;
        completed?.Invoke();
    }

    protected override void OnCreate() => animator = Get<StateAnimator>()!;
}
