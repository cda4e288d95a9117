using Quellmarch.Engine.Drawing;
using Quellmarch.Services;

namespace Quellmarch.Windows;

/// <summary>
/// Changes from one scene to the next. A transition covers the old scene, the loading scene replaces it, and the next one is loaded
/// from there. So there are never two large scenes in memory. Only one change runs at a time.
/// </summary>
public sealed class LoadingSceneScript : Component
{
    public const string LOADING_SCENE_NAME = "LoadingScene", MAIN_MENU_SCENE_NAME = "MainMenuScene", MAP_SCENE_NAME = "LevelSelectionScene";
    public const string COMICS_SCENE_NAME = "ComicScene";

    private const string scenesTransitionTemplatePath = "Templates/LoadingSceneTransition", simpleTransitionName = "LoadingSimpleTransition";
    private const string battleTransitionName = "LoadingBattleTransition";

    private static readonly string[] menus = [MAIN_MENU_SCENE_NAME, MAP_SCENE_NAME, COMICS_SCENE_NAME, "NameCreditsScene"];

    private static SceneObject? sceneTransitionObject, customTransitionObject;

    private string sceneName = "";
    private LoadingSceneTransitionView? loadingTransitionView;

    static LoadingSceneScript() => GameLoop.OnReset(static () => IsChanging = false);

    /// <summary>When the last scene began to load, and when it was ready, in ticks of the clock. 0 before the first change.</summary>
    public static long LAST_SCENE_LOADING_START_TIME { get; private set; }
    public static long LAST_SCENE_LOADING_END_TIME { get; private set; }

    /// <summary>True from the first step until the new scene is fully visible.</summary>
    public static bool IsChanging { get; private set; }

    /// <summary>The scene that is coming, or the current one if no change is running.</summary>
    public static string NextScene { get => IsChanging ? field : Scenes.ActiveName; private set; } = "";

    /// <summary>Whether the scene exists, including all scenes that it consists of.</summary>
    public static bool CanLoad(string scene)
    {
        var known = Scenes.Names.ToHashSet();
        return MultisceneStageLoader.GetScene(scene) is { } stage ? stage.scenes.TrueForAll(part => known.Contains(part)) : known.Contains(scene);
    }

    /// <summary>
    /// Starts a scene change. It uses the shared curtain unless another transition is given, which has to be a separate tree and is
    /// destroyed after the change. Does nothing and returns false if a change is already running or the scene doesn't exist.
    /// </summary>
    /// <param name="onSceneUnloadedCallback">Called while the old scene is covered, which is the time to store its results.</param>
    public static bool LoadScene(string scene, Action? onSceneUnloadedCallback = null, SceneObject? transitionObject = null)
    {
        if (IsChanging) return false;
        if (!CanLoad(scene))
        {
            Log.Error($"There is no scene \"{scene}\" to change to.");
            return false;
        }

        (IsChanging, NextScene) = (true, scene);
        SceneUnloaded();
        var next = new SceneObject(LoadingNextSceneScript.ObjectName).Add<LoadingNextSceneScript>();
        next.Object.KeepAcrossScenes();
        next.sceneName = scene;

        if (transitionObject == null && IsBattle(scene)) transitionObject = Utils.LoadAssetFromIngameBundle<Template>(battleTransitionName)!.Instantiate();
        customTransitionObject = transitionObject;
        var transition = transitionObject != null ? transitionObject : GetTransitionObject();
        transition.KeepAcrossScenes();
        transition.SetActive(true);
        var view = transition.GetInChildren<LoadingSceneTransitionView>()!;
        next.loadingTransitionView = view;
        view.OutTransition(_ =>
        {
            onSceneUnloadedCallback?.Invoke();
            GamePause.Instance.Resume(); // a pause ends with its scene
            Scenes.Load(LOADING_SCENE_NAME);
        });
        if (transition.GetInChildren<LoadingViewScript>() is LoadingViewScript tips)
            tips.UpdateTip();
        return true;
    }

    /// <summary>The same with a simple fade.</summary>
    public static bool LoadSceneWithSimpleTransition(string scene, Action? onSceneUnloadedCallback = null) =>
        !IsChanging && LoadScene(scene, onSceneUnloadedCallback, Utils.LoadAssetFromIngameBundle<Template>(simpleTransitionName)!.Instantiate());

    /// <summary>Creates the shared curtain in advance.</summary>
    public static void InitTransitionObject()
    {
        if (sceneTransitionObject != null) return;
        sceneTransitionObject = Utils.LoadAssetFromIngameBundle<Template>(scenesTransitionTemplatePath)!.Instantiate();
        sceneTransitionObject.SetActive(false);
        sceneTransitionObject.KeepAcrossScenes();
    }

    public static SceneObject GetTransitionObject()
    {
        InitTransitionObject();
        return sceneTransitionObject!;
    }

    public static void SceneUnloaded() => Tell(static handler => handler.SceneUnloaded());

    public static void SceneLoaded() => Tell(static handler => handler.SceneLoaded());

    protected override void OnStart()
    {
        Object.KeepAcrossScenes(); // it survives until the next scene is fully visible
        var next = SceneObject.FindFirst<LoadingNextSceneScript>();
        sceneName = next == null ? MAIN_MENU_SCENE_NAME : next.sceneName;
        loadingTransitionView = next == null ? null : next.loadingTransitionView;
        if (next != null) next.Object.Destroy();

        if (Exists(loadingTransitionView)) loadingTransitionView.ShowLoading(_ => Load());
        else Load();
    }

    // A battle has its own loading view, which shows the planet and waits for the player. Without a window, there is no waiting.
    private static bool IsBattle(string scene) => Screen.Device != null && !menus.Contains(scene);

    private static void Tell(Action<LoadingSceneHandlerScript> told)
    {
        var handlers = new List<LoadingSceneHandlerScript>();
        SceneObject.FindAll(handlers);
        handlers.ForEach(told);
    }

    private void Load() => Work.Start(this, LoadNextScene());

    private IEnumerator<Wait> LoadNextScene()
    {
        Utils.UnloadUnusedAssets();
        LAST_SCENE_LOADING_START_TIME = DateTime.Now.Ticks;
        // If the requested scene can't be loaded, the player gets to the map instead of being stuck behind the curtain.
        foreach (var scene in (string[])[sceneName, MAP_SCENE_NAME, MAIN_MENU_SCENE_NAME])
        {
            if (MultisceneStageLoader.GetScene(scene) is { } multiscene)
            {
                yield return Wait.For(Work.Start(this, MultisceneStageLoader.LoadAsync(multiscene)));
                if (MultisceneStageLoader.GetLoadedMultiscene() != null) break;
            }
            else
            {
                MultisceneStageLoader.OnSingleSceneLoaded();
                var load = Scenes.LoadOverFrames(scene);
                while (!load.IsDone)
                {
                    if (Exists(loadingTransitionView)) loadingTransitionView.OnProgress(load.Progress);
                    yield return Wait.Frame;
                }
                if (!load.IsEmpty) break;
            }
            if (scene == sceneName) Notices.Tell("NOTICE_SCENE_FAILED");
        }

        LAST_SCENE_LOADING_END_TIME = DateTime.Now.Ticks;
        if (Exists(loadingTransitionView)) loadingTransitionView.HideLoading(view => view.InTransition(_ => Finish()));
        else Finish();
    }

    private void Finish() => Work.Start(this, PutAway());

    private IEnumerator<Wait> PutAway()
    {
        yield return Wait.Frame;
        if (customTransitionObject != null) customTransitionObject.Destroy();
        else if (sceneTransitionObject != null) sceneTransitionObject.SetActive(false);
        customTransitionObject = null;
        IsChanging = false;
        Object.Destroy();
    }
}
