using Quellmarch.Engine.Interface;

namespace Quellmarch.Developer;

/// <summary>One button of the <see cref="DebugPanelScript"/>.</summary>
public sealed class DebugPanelButton
{
    private readonly Action<DebugPanelButton> action;
    private readonly Action<DebugPanelButton>? enabledAction;
    private bool enabled = true;

    public DebugPanelButton(Button button, string caption, Action<DebugPanelButton> action, Action<DebugPanelButton>? enabledAction = null)
    {
        (Button, this.action, this.enabledAction) = (button, action, enabledAction);
        button.Clicked.Add(HandleButtonClick);
        Text = button.GetInChildren<Label>()!;
        Text.Text = caption;
    }

    public Button Button { get; }
    public Label Text { get; }

    public void SetActive(bool active) => Button.Object.SetActive(active);

    /// <summary>A disabled button is gray and does nothing.</summary>
    public void SetEnabled(bool value)
    {
        if (enabled != value) Widgets.Dress(Button, value ? Tone.Blue : Tone.Grey);
        enabled = value;
    }

    internal void CheckEnabled() => enabledAction?.Invoke(this);

    private void HandleButtonClick()
    {
        if (enabled) action(this);
    }
}
