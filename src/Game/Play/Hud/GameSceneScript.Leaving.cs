using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Sound;
using Quellmarch.Meta;
using Quellmarch.Windows;

namespace Quellmarch.Hud;

// The ways to leave a battle. Only one of them can be used: anything requested while the scene is changing is ignored.
public sealed partial class GameSceneScript
{
    private static string? restarted; // until the new scene is there

    private ComicReferenceAsset? comicOnContinue, afterCreditsComic;
    private bool showCreditsAfterComic;

    static GameSceneScript() => Engine.GameLoop.OnReset(static () => restarted = null);

    /// <summary>Sets what follows a victory instead of the map.</summary>
    public void ShowComicOnContinue(ComicReferenceAsset? comic, bool showCredits, ComicReferenceAsset? afterCredits) =>
        (comicOnContinue, showCreditsAfterComic, afterCreditsComic) = (comic, showCredits, afterCredits);

    public void Continue()
    {
        if (comicOnContinue == null || !LoadingSceneScript.CanLoad(LoadingSceneScript.COMICS_SCENE_NAME)) ReturnToLevelSelectionScene();
        else ShowComic(comicOnContinue.comicTemplateName, showCreditsAfterComic, afterCreditsComic == null ? "" : afterCreditsComic.comicTemplateName);
    }

    /// <summary>True if the player has just restarted this battle, and has already seen its beginning.</summary>
    public bool IsRestart { get; private set; }

    public static void RestartScene()
    {
        var scene = MultisceneStageLoader.GetLoadedMultiscene() is { } stage ? stage.Name : Engine.Scenes.ActiveName;
        if (!LoadingSceneScript.LoadScene(scene, OnCompleteDestroyingScene)) return;
        restarted = scene;
        OnStartDestroyingScene();
    }

    public static void ReturnToLevelSelectionScene()
    {
        if (LoadingSceneScript.LoadScene(LoadingSceneScript.MAP_SCENE_NAME, OnLeftForGood)) OnStartDestroyingScene();
    }

    /// <param name="afterCreditsComicName">Empty for none.</param>
    public static void ShowComic(string comicName, bool showCreditsOnCompleted, string afterCreditsComicName)
    {
        if (!LoadingSceneScript.LoadSceneWithSimpleTransition(LoadingSceneScript.COMICS_SCENE_NAME, OnLeftForGood)) return;
        OnStartDestroyingScene();
        var parameters = ComicLoaderParameters.FindOrCreate();
        parameters.comicName = comicName;
        parameters.showCreditsOnCompleted = showCreditsOnCompleted;
        parameters.afterCreditsComicName = afterCreditsComicName;
    }

    public static void StopAllSounds()
    {
        SoundMixer.StopAll();
        Music.Stop();
    }

    /// <summary>The battle is about to end, so nothing new may start.</summary>
    public static void OnStartDestroyingScene()
    {
        StopAllSounds();
        PlayerTemporaryVisionSystem.DestroyVisionSystem();
        ModifiersPoolSingleton.DisableAllModifiers();
        if (UniqueGameObjects.GetWorld() is World world) world.RemoveCallbacks();
    }

    /// <summary>The scene is now completely covered.</summary>
    public static void OnCompleteDestroyingScene()
    {
        ModifiersPoolSingleton.Destroy();
        PoolManager.Clear();
        if (UniqueGameObjects.GetGameBackgroundTouch() is GameBackgroundTouchBehaviour ground) ground.Object.Destroy();
    }

    private void HearOfRestart()
    {
        IsRestart = restarted == Engine.Scenes.ActiveName;
        restarted = null;
    }

    private static void OnLeftForGood()
    {
        GameManager.SaveProgress();
        GameManager.GetInstance().GetAchievements().SynchronizeAchievementsProgress();
        OnCompleteDestroyingScene();
    }
}
