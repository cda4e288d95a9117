using Quellmarch.Engine.Interface;

namespace Quellmarch.Windows;

/// <summary>A question with two answers. Closing the dialog in a different way is a third result.</summary>
public sealed class ConfirmDialogScript : Component
{
    public Button? blockLayerButton;
    public Button closeButton = null!, leftButton = null!, rightButton = null!;
    public LocalizedUITextScript text = null!, leftButtonText = null!, rightButtonText = null!;
    public WindowTransitionAnimatorImpl windowTransition = null!;
    public CanvasGroup canvasGroup = null!;

    /// <summary>If false, the caller has to hide it.</summary>
    public bool autoHideOnButtonClick = true;

    private Action<ConfirmDialogScript>? onNegativeButtonCallback, onPositiveButtonCallback, onCloseButtonCallback, onCloseFinishedButtonCallback;

    public bool IsOpen => Object.ActiveSelf && canvasGroup.Alpha > 0;
    public bool IsInputEnabled => canvasGroup.Interactable;

    public void Show(ConfirmDialogData data) => Show(data, null, null, null, null);

    /// <param name="closeFinished">Called when the dialog is closed and no longer visible.</param>
    public void Show(ConfirmDialogData data, Action<ConfirmDialogScript>? left, Action<ConfirmDialogScript>? right,
        Action<ConfirmDialogScript>? closed, Action<ConfirmDialogScript>? closeFinished)
    {
        onCloseFinishedButtonCallback = closeFinished;
        Show(data, left, right, closed);
    }

    /// <summary>Keeps the callback for the end of an earlier question.</summary>
    public void Show(ConfirmDialogData data, Action<ConfirmDialogScript>? left, Action<ConfirmDialogScript>? right, Action<ConfirmDialogScript>? closed)
    {
        (onNegativeButtonCallback, onPositiveButtonCallback, onCloseButtonCallback) = (left, right, closed);
        SetData(data);
        Object.SetActive(true);
        canvasGroup.Interactable = false;
        windowTransition.Open(_ => canvasGroup.Interactable = true);
    }

    public void SetData(ConfirmDialogData data)
    {
        text.SetText(data.text);
        SetAnswer(leftButton, leftButtonText, data.negativeButtonText);
        SetAnswer(rightButton, rightButtonText, data.positiveButtonText);
    }

    public void Hide()
    {
        canvasGroup.Interactable = false;
        windowTransition.Close(_ =>
        {
            Object.SetActive(false);
            Call(ref onCloseFinishedButtonCallback);
        });
    }

    protected override void OnCreate()
    {
        closeButton.Clicked.Add(OnClose);
        leftButton.Clicked.Add(() => Answer(ref onNegativeButtonCallback));
        rightButton.Clicked.Add(() => Answer(ref onPositiveButtonCallback));
        if (blockLayerButton != null) blockLayerButton.Clicked.Add(OnClose);
        Object.Add<EscapeTaker>().Taken.Add(OnEscape);
    }

    private static void SetAnswer(Button button, LocalizedUITextScript label, string answer)
    {
        button.Object.SetActive(answer != "");
        if (answer != "") label.SetText(answer);
    }

    private void OnClose() => Answer(ref onCloseButtonCallback);

    private void OnEscape()
    {
        if (IsOpen && IsInputEnabled) OnClose();
    }

    private void Answer(ref Action<ConfirmDialogScript>? callback)
    {
        Call(ref callback);
        if (autoHideOnButtonClick) Hide();
    }

    private void Call(ref Action<ConfirmDialogScript>? callback)
    {
        var called = callback;
        callback = null;
        called?.Invoke(this);
    }
}
