using Quellmarch.Engine.Interface;
using Quellmarch.Meta;

namespace Quellmarch.Toolbox;

/// <summary>Accompanies a network's video: it mutes the game while the video plays, and reports its end. It displays nothing itself.</summary>
public sealed class AdsWindowImpl : Component
{
    public CanvasGroup canvasGroup = null!;

    private VideoSilence silence = null!;
    private Action<bool>? callback;
    private bool failed;

    /// <summary>Returns false if a different video is already playing.</summary>
    /// <param name="completed">Receives whether it failed.</param>
    public bool Show(Action<bool> completed)
    {
        if (callback != null) return false;
        (callback, failed) = (completed, false);
        silence.Begin();
        return true;
    }

    /// <summary>Called when the player has closed the video.</summary>
    public void RewardedVideoAdClosedEvent() => Close();

    /// <summary>Makes sure that the end is reported, whatever happened.</summary>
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
