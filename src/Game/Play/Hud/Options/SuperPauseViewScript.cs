using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;

namespace Quellmarch.Hud;

/// <summary>Any click removes it, and the battle continues.</summary>
public sealed class SuperPauseViewScript : Component, SuperPauseView
{
    private const string OpenState = "Open", CloseState = "Close";

    /// <summary>Calls <see cref="OnCloseCompleted"/> when it has closed.</summary>
    [Plays(OpenState), Plays(CloseState, Awaits = nameof(OnCloseCompleted))] public StateAnimator animator = null!;

    private Action? closeActionDelegate;

    public void Configure(Action closeAction) => closeActionDelegate = closeAction;

    public void StartDisabled() => Object.SetActive(false);

    public void ShowView()
    {
        Object.SetActive(true);
        animator.Play(OpenState, 0);
    }

    public void HideView() => animator.Play(CloseState, 0);

    public void OnCloseCompleted() => Object.SetActive(false);

    public bool IsOpen() => Exists(this) && Object.ActiveSelf;

    protected override void OnLateFrame()
    {
        if (!IsTapped()) return;
        if (closeActionDelegate != null) closeActionDelegate();
        else HideView();
    }

    private static bool IsTapped()
    {
        foreach (var touch in Input.Touches)
            if (touch.Phase == TouchPhase.Began) return true;
        return false;
    }
}
