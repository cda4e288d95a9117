using Quellmarch.Windows;

namespace Quellmarch.Developer;

/// <summary>Opens a comic through the loading screen, like the map does.</summary>
internal sealed class LoadComicTestScript : Component
{
    public string scene = LoadingSceneScript.COMICS_SCENE_NAME;
    public string comic = "";

    public void LoadComic()
    {
        if (SceneObject.FindFirst<ComicLoaderParameters>() == null) ComicLoaderParameters.FindOrCreate().comicName = comic;
        LoadingSceneScript.LoadScene(scene);
    }

    protected override void OnStart() => TrialKeys.Of(this).Pressed(Key.C, "the comic", LoadComic);
}
