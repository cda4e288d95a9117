using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Presentation;
using Quellmarch.Windows;

namespace Quellmarch.App;

/// <summary>Shows the credits: the characters, and the tools used to make the game. After that comes the next comic or the map.</summary>
public sealed class NameCreditsSceneScript : Component
{
    public const string SCENE_NAME = "NameCreditsScene";

    private const float OpenDelay = 0.5f;

    [NameOf("song")] private const string Song = "Explore2Peripherals";

    public NameCreditsViewScript view = null!;

    protected override void OnCreate()
    {
        AudioLoader.LoadSoundsGroup("CommonMusic");
        AudioLoader.LoadSoundsGroup("NameCreditsSounds");
        view.StartDisabled();
        AudioSystem.Instance.StartPlaylist("IngamePlaylist", Song);
    }

    protected override void OnStart() => Work.Call(this, OpenDelay, Open);

    private void Open()
    {
        PlaylistHandlerSoundGroup.SetCurrentPlaylistVolume(1);
        PlaylistHandlerSoundGroup.PlaySong(Song);
        view.Open(HandleClosed);
    }

    private void HandleClosed() => Work.Start(this, Leave());

    private static IEnumerator<Wait> Leave()
    {
        yield return Wait.While(() => LoadingSceneScript.IsChanging); // a quick player closes them while this scene still fades in
        if (SceneObject.FindFirst<ComicLoaderParameters>() is ComicLoaderParameters { comicName.Length: > 0 } waiting)
            GameSceneScript.ShowComic(waiting.comicName, showCreditsOnCompleted: false, afterCreditsComicName: ""); // without a tip for battles
        else LoadingSceneScript.LoadScene(LoadingSceneScript.MAP_SCENE_NAME);
    }
}
