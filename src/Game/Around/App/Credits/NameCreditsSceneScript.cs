using Quellmarch.Hud;
using Quellmarch.Presentation;
using Quellmarch.Windows;

namespace Quellmarch.App;

/// <summary>
/// Shows the credits: the characters, and the tools used to make the game. After that comes the next comic or the map. If a comic waits, the
/// credits close by themselves at their end, so that nobody misses it.
/// </summary>
public sealed class NameCreditsSceneScript : Component
{
    public const string SCENE_NAME = "NameCreditsScene";

    private const float OpenDelay = 0.5f;

    public NameCreditsViewScript view = null!;

    protected override void OnCreate()
    {
        AudioLoader.LoadSoundsGroup("CommonMusic");
        AudioLoader.LoadSoundsGroup("NameCreditsSounds");
        view.StartDisabled();
        AudioSystem.Instance.StartPlaylist("IngamePlaylist");
    }

    private static string WaitingComic => SceneObject.FindFirst<ComicLoaderParameters>() is { } waiting ? waiting.comicName : "";

    protected override void OnStart()
    {
        view.credits.Ended.Add(CloseForComic);
        Work.Call(this, OpenDelay, Open);
    }

    private void Open()
    {
        PlaylistHandlerSoundGroup.SetCurrentPlaylistVolume(1);
        PlaylistHandlerSoundGroup.PlaySong("Explore2Peripherals");
        view.Open(HandleClosed);
    }

    private void CloseForComic()
    {
        if (WaitingComic.Length > 0) view.Close();
    }

    private static void HandleClosed()
    {
        if (WaitingComic is { Length: > 0 } comic)
            GameSceneScript.ShowComic(comic, showCreditsOnCompleted: false, afterCreditsComicName: ""); // without a tip for battles
        else LoadingSceneScript.LoadScene(LoadingSceneScript.MAP_SCENE_NAME);
    }
}
