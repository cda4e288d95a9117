/*
 * Plays the part of a video advertisement: Show opens the window and starts the countdown, OnFrame
 * counts down and then reveals the close button, and Close hides the window and reports to the
 * caller. The silence begun in Show lasts until Close or OnDestroy.
 */
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Toolbox;

namespace Quellmarch.Developer;

/// <summary>Shows a countdown in place of a video. It can be closed when the time is over.</summary>
public sealed class AdsWindowMock : Component
{
    public Label text = null!;
    public CanvasGroup canvasGroup = null!;
    public Button closeButton = null!;

    private VideoSilence silence = null!;
    private string textFormat = "";
    private float timeInSeconds;
    private bool visible;
    private Action? callback;

    public void Show(float seconds, Action completed)
    {
        (timeInSeconds, callback, visible) = (seconds, completed, true);
        (canvasGroup.Alpha, canvasGroup.Interactable, canvasGroup.BlocksPointer) = (1, false, true);
        closeButton.Object.SetActive(false);
        silence.Begin();
    }

    public void Close()
    {
        silence.End();
        Hide();
        // The field is emptied before the call, so a second Close reports nothing, and a callback
        // that calls Show again keeps its new callback.
        var completed = callback;
        callback = null;
        completed?.Invoke();
    }

    protected override void OnCreate()
    {
        silence = new VideoSilence(GameManager.GetInstance().UserSettings);
        // The label's initial text is the format for the seconds. It is kept here because the
        // countdown overwrites the label.
        textFormat = text.Text;
        closeButton.Clicked.Add(Close);
    }

    protected override void OnStart()
    {
        // Show may have run before this, and its window must stay open.
        if (!visible) Hide();
    }

    protected override void OnFrame()
    {
        if (!visible || timeInSeconds <= 0) return;
        timeInSeconds -= Time.Delta;
        text.Text = string.Format(textFormat, (int)MathF.Round(Math.Max(0, timeInSeconds)));
        if (timeInSeconds > 0) return;
        canvasGroup.Interactable = true;
        closeButton.Object.SetActive(true);
    }

    protected override void OnDestroy() => silence.End();

    private void Hide()
    {
        (timeInSeconds, visible) = (0, false);
        (canvasGroup.Alpha, canvasGroup.Interactable, canvasGroup.BlocksPointer) = (0, false, false);
    }
}
