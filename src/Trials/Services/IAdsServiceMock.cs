using Quellmarch.Meta;
using Quellmarch.Services;

namespace Quellmarch.Developer;

/// <summary>Simulated videos for developers: a window with a countdown, and a few seconds until the next one is available.</summary>
public sealed class IAdsServiceMock : Component, IAdsService
{
    public float videoReloadTime = 10, videoShowTime = 10; // seconds
    public AdsWindowMock adsWindowMock = null!;

    /// <summary>Videos end normally but count as failed.</summary>
    public bool fail;

    private bool isVideoAvailable, showing;
    private float currentReloadTime;

    public bool IsVideoAvailable() => isVideoAvailable;

    public IFuture<bool> ShowVideo(string section, Action<IAdsService> callback)
    {
        if (showing) return new Future<bool> { state = FutureState.Failure };
        var video = new Future<bool> { state = FutureState.Processing };
        (isVideoAvailable, showing) = (false, true);
        GameManager.GetInstance().PlayerEventsService.NotifyEvent(new AdsEvent());
        adsWindowMock.Show(videoShowTime, () =>
        {
            (video.result, video.state, showing) = (!fail, fail ? FutureState.Failure : FutureState.Success, false);
            callback(this);
        });
        return video;
    }

    protected override void OnFrame()
    {
        if (isVideoAvailable || showing) return;
        currentReloadTime += Time.Delta;
        if (currentReloadTime > videoReloadTime) (isVideoAvailable, currentReloadTime) = (true, 0);
    }
}
