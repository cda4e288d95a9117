using Quellmarch.Meta;
using Quellmarch.Services;

namespace Quellmarch.Toolbox;

/// <summary>
/// Videos from an advertising network. This edition has none: no video is ever available, and every request immediately reports a
/// failure.
/// </summary>
public sealed class AdsService : Component, IAdsService
{
    /// <summary>Null without a network.</summary>
    public AdsWindowImpl? adsWindowImpl;

    public bool IsVideoAvailable() => false;

    public IFuture<bool> ShowVideo(string section, Action<IAdsService> callback)
    {
        var video = new Future<bool> { state = FutureState.Processing };
        if (adsWindowImpl == null || !adsWindowImpl.Show(End)) End(failed: true);
        return video;

        void End(bool failed)
        {
            (video.result, video.state) = (!failed, failed ? FutureState.Failure : FutureState.Success);
            if (!failed) GameManager.GetInstance().PlayerEventsService.NotifyEvent(new AdsEvent());
            callback(this);
        }
    }

    protected override void OnCreate() => Object.SetActive(false);
}
