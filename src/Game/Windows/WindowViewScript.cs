using Quellmarch.Engine;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Windows;

/// <summary>
/// The base of every window: shown and hidden, told to others, closed by Escape and by a click beside it. Whoever opens a
/// window holds it; there is no list of them.
/// </summary>
public class WindowViewScript : Component
{
    /// <summary>Switched on and off when there is no canvas group.</summary>
    public SceneObject parentObject = null!;

    /// <summary>Covers everything behind the window.</summary>
    public Button? blockLayerButton;

    /// <summary>Around the whole window.</summary>
    public CanvasGroup? canvasGroup;

    /// <summary>Moves the contents; rests while the window is hidden.</summary>
    public StateAnimator? animator;

    private EscapeTaker? escape;
    private bool holdsMultitouch;

    public Event<WindowViewScript> EventWindowOpen { get; } = new();
    public Event<WindowViewScript> EventWindowClosed { get; } = new();

    /// <summary>Only a window with a canvas group knows.</summary>
    public virtual bool IsOpen() => canvasGroup != null && canvasGroup.Alpha != 0;

    public bool IsInputEnabled() => canvasGroup != null && canvasGroup.Interactable;

    public virtual void OpenWindow()
    {
        Activate();
        if (blockLayerButton != null) blockLayerButton.Clicked.Add(OnBlockLayerClick);
        OnWindowOpen();
    }

    /// <summary>At once, without the window's own way of closing.</summary>
    public void HideWindow()
    {
        Deactivate();
        if (blockLayerButton != null) blockLayerButton.Clicked.Remove(OnBlockLayerClick);
        OnWindowClosed();
    }

    /// <summary>For who has just made the window.</summary>
    public virtual void StartDisabled() => HideWindow();

    /// <summary>Shows the window without telling anybody: for one that was hidden behind another.</summary>
    public void Activate() => Show(true);

    public void Deactivate() => Show(false);

    public virtual void Close() { }

    public virtual void HandleBackButton() => Close();

    protected virtual void OnWindowOpen() => EventWindowOpen.Raise(this);

    protected virtual void OnWindowClosed() => EventWindowClosed.Raise(this);

    protected override void OnDestroy() => HoldMultitouch(false);

    private void Show(bool shown)
    {
        if (canvasGroup == null) parentObject.SetActive(shown);
        else (canvasGroup.Alpha, canvasGroup.BlocksPointer, canvasGroup.Interactable) = (shown ? 1 : 0, shown, shown);
        if (animator != null) animator.Enabled = shown;
        TakeEscape(shown);
        HoldMultitouch(shown);
    }

    /// <summary>A hidden window's object stays active, so its taker is switched by itself: the window opened last is asked first.</summary>
    private void TakeEscape(bool takes)
    {
        if (escape == null)
        {
            if (!takes) return;
            escape = Object.Add<EscapeTaker>();
            escape.Taken.Add(Dismiss);
        }

        escape.Enabled = takes;
    }

    private void HoldMultitouch(bool holds)
    {
        if (holds == holdsMultitouch) return;
        holdsMultitouch = holds;
        if (holds) InputSettings.DisableMultitouch();
        else InputSettings.EnableMultitouch();
    }

    private void OnBlockLayerClick()
    {
        if (canvasGroup == null || IsInputEnabled()) HandleBackButton();
    }

    private void Dismiss()
    {
        if (IsOpen() && IsInputEnabled()) HandleBackButton();
    }
}
