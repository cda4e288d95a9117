using Quellmarch.Engine.Interface;

namespace Quellmarch.Windows;

/// <summary>
/// The base of all windows. It shows and hides the window, reports both, and closes it on Escape or a click outside. There is no list
/// of windows: the code that opens one keeps the reference.
/// </summary>
public class WindowViewScript : Component
{
    /// <summary>Enabled and disabled if there is no canvas group.</summary>
    public SceneObject parentObject = null!;

    /// <summary>Covers everything behind the window.</summary>
    public Button? blockLayerButton;

    /// <summary>Contains the whole window.</summary>
    public CanvasGroup? canvasGroup;

    /// <summary>Animates the contents; it is stopped while the window is hidden.</summary>
    public StateAnimator? animator;

    private EscapeTaker? escape;
    private bool holdsMultitouch;

    public Event<WindowViewScript> EventWindowOpen { get; } = new();
    public Event<WindowViewScript> EventWindowClosed { get; } = new();

    /// <summary>Only works for windows with a canvas group.</summary>
    public virtual bool IsOpen() => canvasGroup != null && canvasGroup.Alpha != 0;

    public bool IsInputEnabled() => canvasGroup != null && canvasGroup.Interactable;

    public virtual void OpenWindow()
    {
        Activate();
        if (blockLayerButton != null) blockLayerButton.Clicked.Add(OnBlockLayerClick);
        OnWindowOpen();
    }

    /// <summary>Hides the window immediately, without its closing animation.</summary>
    public void HideWindow()
    {
        Deactivate();
        if (blockLayerButton != null) blockLayerButton.Clicked.Remove(OnBlockLayerClick);
        OnWindowClosed();
    }

    /// <summary>Hides a window that was just created.</summary>
    public virtual void StartDisabled() => HideWindow();

    /// <summary>Shows the window without reporting it, after it was hidden behind a different one.</summary>
    public void Activate() => Show(true);

    public void Deactivate() => Show(false);

    public virtual void Close() { }

    /// <summary>Called for Escape and for a click outside.</summary>
    public virtual void HandleBackButton() => Close();

    protected virtual void OnWindowOpen() => EventWindowOpen.Raise(this);

    protected virtual void OnWindowClosed() => EventWindowClosed.Raise(this);

    protected virtual void OnBlockLayerClick()
    {
        if (canvasGroup == null || IsInputEnabled()) HandleBackButton();
    }

    protected override void OnDestroy() => HoldMultitouch(false);

    private void Show(bool shown)
    {
        if (canvasGroup == null) parentObject.SetActive(shown);
        else
        {
            (canvasGroup.Alpha, canvasGroup.BlocksPointer, canvasGroup.Interactable) = (shown ? 1 : 0, shown, shown);
            if (canvasGroup.Get<Canvas>() is Canvas canvas) canvas.Enabled = shown; // hidden windows don't need a layout
        }

        if (animator != null) animator.Enabled = shown;
        TakeEscape(shown);
        HoldMultitouch(shown);
    }

    /// <summary>
    /// The object of a hidden window stays active, so its handler for Escape is switched separately. The window that was opened last
    /// is asked first.
    /// </summary>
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

    private void Dismiss()
    {
        if (IsOpen() && IsInputEnabled()) HandleBackButton();
    }
}
