using Quellmarch.Engine;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Menus;

/// <summary>A button over the map that opens a window. It appears when the player has a use for it.</summary>
public sealed class LevelSelectHUDButtonScript : Component
{
    private const string EnableState = "Enable";

    public bool isEnabled = true;

    private Action? onActivateCompletedCallback;

    public void SetEnabled(bool enabled)
    {
        if (enabled == isEnabled) return;
        isEnabled = enabled;
        Object.SetActive(enabled);
    }

    public void ActivateWithAnimation(Action? completed)
    {
        isEnabled = true;
        Object.SetActive(true);
        onActivateCompletedCallback = completed;
        if (Get<StateAnimator>() is StateAnimator animator) animator.Play(EnableState);
        else OnActivateAnimationCompleted();
    }

    /// <summary>Called by the animation.</summary>
    public void OnActivateAnimationCompleted()
    {
        var completed = onActivateCompletedCallback;
        onActivateCompletedCallback = null;
        completed?.Invoke();
    }
}
