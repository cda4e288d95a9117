using Quellmarch.Engine;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;

namespace Quellmarch.Services;

/// <summary>Stands behind a network's video: silence while it plays, and word of its end. It shows nothing itself.</summary>
public sealed class AdsWindowImpl : Component
{
    public CanvasGroup canvasGroup = null!;

    private VideoSilence silence = null!;
    private Action<bool>? callback;
    private bool failed;

    /// <summary>False while another video plays.</summary>
    /// <param name="completed">Hears whether it failed.</param>
    public bool Show(Action<bool> completed)
    {
        if (callback != null) return false;
        (callback, failed) = (completed, false);
        silence.Begin();
        return true;
    }

    /// <summary>The player has closed the video.</summary>
    public void RewardedVideoAdClosedEvent() => Close();

    /// <summary>Whatever happened, somebody hears of the end.</summary>
    public void Fail()
    {
        failed = true;
        Close();
    }

    public void Close()
    {
        silence.End();
        Hide();
        var completed = callback;
        callback = null;
        completed?.Invoke(failed);
    }

    protected override void OnCreate() => silence = new VideoSilence(GameManager.GetInstance().UserSettings);

    protected override void OnStart() => Hide();

    protected override void OnDestroy() => silence.End();

    private void Hide() => (canvasGroup.Alpha, canvasGroup.Interactable, canvasGroup.BlocksPointer) = (0, false, false);
}
