using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Services;

public sealed class RewardedVideoTests : IDisposable
{
    public RewardedVideoTests()
    {
        GameLoop.Reset();
        Assets.OpenContent(GameFolders.Content);
    }

    private static UserSettings Sound => GameManager.GetInstance().UserSettings;

    public void Dispose() => GameLoop.Reset();

    [Fact]
    public void Without_a_network_a_video_fails_at_once_and_the_game_stays_loud()
    {
        var answers = 0;
        var video = new SceneObject("Videos").Add<AdsService>().ShowVideo("map", _ => answers++);
        Assert.Equal((FutureState.Failure, 1, false), (video.State, answers, Sound.MusicMuted));
    }

    [Fact]
    public void One_video_at_a_time_silences_the_game_and_gives_each_sound_back_as_it_was()
    {
        Sound.MusicMuted = true;
        var o = new SceneObject("Videos");
        var window = o.Add<AdsWindowImpl>();
        window.canvasGroup = o.Add<CanvasGroup>();
        var service = o.Add<AdsService>();
        service.adsWindowImpl = window;
        var first = service.ShowVideo("map", static _ => { });
        Assert.Equal(FutureState.Failure, service.ShowVideo("map", static _ => { }).State);
        Assert.True(Sound.SoundsMuted);
        window.RewardedVideoAdClosedEvent();
        Assert.Equal((FutureState.Success, true, false), (first.State, Sound.MusicMuted, Sound.SoundsMuted));

        service.ShowVideo("map", static _ => { });
        o.DestroyNow();
        Assert.Equal((true, false), (Sound.MusicMuted, Sound.SoundsMuted));
    }
}
