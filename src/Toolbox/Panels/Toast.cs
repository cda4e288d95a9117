using Quellmarch.Engine.Interface;

namespace Quellmarch.Toolbox;

/// <summary>A panel with a message for developers. It stays until it is clicked.</summary>
public sealed class Toast : Component
{
    public CanvasGroup canvasGroup = null!;
    public Button button = null!;
    public Label text = null!;

    public void ShowMessage(string message)
    {
        text.Text = message;
        Show(true);
    }

    public void Hide() => Show(false);

    protected override void OnCreate()
    {
        button.Clicked.Add(Hide);
        Hide();
    }

    private void Show(bool shown)
    {
        canvasGroup.Interactable = canvasGroup.BlocksPointer = shown;
        canvasGroup.Alpha = shown ? 1 : 0;
    }
}
