using Quellmarch.Meta;
using Quellmarch.Services;
using Quellmarch.Windows;

namespace Quellmarch.App;

/// <summary>Shows one comic in a separate scene. Then it returns to the map or continues with the credits.</summary>
public sealed class ComicLoaderScript : Component
{
    public Accumulator delayToShow = new() { total = 0.75f };

    private string afterCreditsComicName = "";

    public static void LoadComicScene(string comicName, bool showCreditsOnCompleted, string afterCreditsComicName, SceneObject? transitionObject = null)
    {
        if (!LoadingSceneScript.LoadScene(LoadingSceneScript.COMICS_SCENE_NAME, transitionObject: transitionObject)) return;
        var parameters = ComicLoaderParameters.FindOrCreate();
        (parameters.comicName, parameters.showCreditsOnCompleted) = (comicName, showCreditsOnCompleted);
        parameters.afterCreditsComicName = afterCreditsComicName;
    }

    protected override void OnFrame()
    {
        if (delayToShow.IsFull()) return;
        delayToShow.Increase(Time.Delta);
        if (!delayToShow.IsFull()) return;
        if (SceneObject.FindFirst<ComicLoaderParameters>() is not ComicLoaderParameters parameters)
        {
            LoadingSceneScript.LoadScene(LoadingSceneScript.MAIN_MENU_SCENE_NAME); // the scene was opened directly
            return;
        }
        parameters.Object.DestroyNow(); // the next scene may need new ones
        ShowComic(parameters);
    }

    private void ShowComic(ComicLoaderParameters parameters)
    {
        afterCreditsComicName = parameters.afterCreditsComicName;
        var next = parameters.showCreditsOnCompleted ? (Action)ShowCreditsScene : ReturnToLevelSelectionScene;
        var template = Utils.LoadAssetFromBundle<Template>(parameters.comicName, AssetBundlesNames.MapAssetsBundle);
        if (template == null)
        {
            Log.Error($"There is no comic \"{parameters.comicName}\".");
            next(); // the callback must not be destroyed together with the comic
            return;
        }
        var (manager, comicName) = (GameManager.GetInstance(), parameters.comicName);
        template.Instantiate().GetInChildren<ComicController>()!.Play(null, _ =>
        {
            manager.GetCurrentSavegame().MarkComicShown(comicName); // not before: whoever closes the game now sees it at the next start
            manager.GetSavegames().SaveSavegame();
            next();
        }, hideOnCompleted: false);
        manager.PlayerEventsService.NotifyEvent(
            new ComicsViewerEvent { screenName = "ComicsViewer", screenClass = nameof(ComicLoaderScript), comicName = comicName });
    }

    private void ReturnToLevelSelectionScene() => Work.Start(this, Leave(() => LoadingSceneScript.LoadScene(LoadingSceneScript.MAP_SCENE_NAME)));

    private void ShowCreditsScene()
    {
        if (afterCreditsComicName != "")
        {
            var parameters = ComicLoaderParameters.FindOrCreate();
            (parameters.comicName, parameters.showCreditsOnCompleted) = (afterCreditsComicName, false);
        }
        Work.Start(this, Leave(() => LoadingSceneScript.LoadSceneWithSimpleTransition(NameCreditsSceneScript.SCENE_NAME)));
    }

    // A quick player can close the comic before the transition to this scene has ended.
    private static IEnumerator<Wait> Leave(Func<bool> load)
    {
        yield return Wait.While(() => LoadingSceneScript.IsChanging);
        load();
    }
}
