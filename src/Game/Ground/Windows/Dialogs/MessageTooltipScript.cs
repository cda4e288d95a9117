using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Text;

namespace Quellmarch.Windows;

/// <summary>A message with one answer. After closing it is disabled, not destroyed, and can be shown again.</summary>
public sealed class MessageTooltipScript : Component
{
    public Button? blockLayerButton, okButton, closeButton;
    public LocalizedUITextScript titleText = null!, descriptionText = null!;
    public WindowTransitionAnimatorImpl windowTransition = null!;
    public CanvasGroup canvasGroup = null!;
    public SceneObject? titleContainer;

    [Authored] private RectTransform? viewportTransform;
    [Authored] private Vector2 expandedSize;

    private Action<MessageTooltipScript>? confirmationCallback;
    private bool isVisible, backgroundClose = true;

    /// <summary>Raised when the player confirms with the button or with Escape.</summary>
    public Event<MessageTooltipScript> EventConfirmation { get; } = new();

    /// <summary>Raised however the dialog was closed, for owners that are inactive in the meantime.</summary>
    public Event<MessageTooltipScript> EventClosed { get; } = new();

    public bool IsOpen => isVisible;
    public bool IsClosed => !Object.ActiveSelf;
    public bool IsInputEnabled => canvasGroup.Interactable;

    public void Show(MessageTooltipData data, Action<MessageTooltipScript>? confirmed = null)
    {
        confirmationCallback = confirmed;
        (isVisible, backgroundClose) = (true, data.backgroundClose);
        if (data.title != null) titleText.SetText(data.title);
        if (data.text != null) descriptionText.SetText(data.text);
        Object.SetActive(true);
        windowTransition.Open();

        if (titleContainer != null) titleContainer.SetActive(!string.IsNullOrEmpty(data.title));
        if (closeButton != null) closeButton.Object.SetActive(data.showCloseButton);
        if (blockLayerButton != null) blockLayerButton.Interactable = data.popupCloseEnabled;
        if (data.expanded && viewportTransform != null) viewportTransform.SizeDelta = expandedSize;
        if (okButton != null && !string.IsNullOrEmpty(data.okText) && okButton.GetInChildren<LocalizedUITextScript>() is LocalizedUITextScript label)
            label.SetText(data.okText);
    }

    public void Hide()
    {
        if (!isVisible) return;
        isVisible = false;
        confirmationCallback = null;
        EventClosed.Raise(this);
        windowTransition.Close(_ => Object.SetActive(isVisible)); // its owner may have shown it again
    }

    public void SetAlignmentLeft()
    {
        var style = descriptionText.GetText().Style;
        (style.Align, style.Anchor) = (TextAlign.Left, TextAnchor.Middle);
    }

    protected override void OnCreate() => Object.Add<EscapeTaker>().Taken.Add(OnEscape);

    protected override void OnStart()
    {
        if (okButton != null) okButton.Clicked.Add(OnOkButtonClick);
        if (closeButton != null) closeButton.Clicked.Add(Hide);
        if (blockLayerButton != null) blockLayerButton.Clicked.Add(OnBlockLayerClick);
    }

    private void OnOkButtonClick()
    {
        if (!isVisible) return;
        var confirmed = confirmationCallback;
        confirmationCallback = null;
        EventConfirmation.Raise(this);
        confirmed?.Invoke(this);
        Hide();
    }

    private void OnBlockLayerClick()
    {
        if (backgroundClose) Hide();
    }

    private void OnEscape()
    {
        if (IsInputEnabled) OnOkButtonClick();
    }
}
