using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Hud;
using Quellmarch.Meta;
using Quellmarch.Scripting;
using Quellmarch.Windows;

namespace Quellmarch.Developer;

/// <summary>
/// What developers have over each scene: F2 tells its story, F3 opens the battle's panel, F4 the general one. A player's game has none of it.
/// </summary>
public sealed class DeveloperTools : Component
{
    private DebugPanelScript panel = null!; // from its creation on
    private SceneObject? generalPanel; // from its first use on

    /// <summary>
    /// From now on each scene has them, and the console shows all that is logged. What the analytics are told and how battles go stands in files, too.
    /// </summary>
    public static void AddToScenes()
    {
        Log.ConsoleLevel = LogLevel.Info;
        Scenes.Loaded.Add(AddTo);
        AnalyticsLog.Follow(GameManager.GetInstance());
        GameBalanceStatistics.Current = new GameBalanceStatisticsImplementation();
    }

    internal static void AddTo(string scene)
    {
        if (SceneObject.FindFirst<DeveloperTools>() != null) return;
        var tools = new SceneObject("~DeveloperTools").Add<DeveloperTools>();
        StageShortcut.AddTo(tools.Object, scene);
        var isStage = SceneObject.FindFirst<GameSceneScript>() != null && SceneObject.FindFirst<SceneKeys>() == null;
        if (isStage) UniqueGameObjects.GetWorldCamera()!.Object.Add<SceneKeys>().sceneBehind = LoadingSceneScript.MAP_SCENE_NAME;
    }

    protected override void OnCreate()
    {
        Object.Add<StoryOverlay>();
        Object.Add<BattleLines>();
        var replay = new SceneObject("~Replay", Object);
        replay.SetActive(false);
        panel = new SceneObject(UniqueGameObjects.DEBUG_PANEL_ID, Object).Add<DebugPanelScript>();
        panel.ReplayController = replay.Add<ReplayController>();
    }

    protected override void OnFrame()
    {
        if (Input.Pressed(Key.F4)) ToggleGeneralPanel();
        if (Input.Pressed(Key.F3)) panel.ToggleDebugPanel();
    }

    private void ToggleGeneralPanel()
    {
        if (generalPanel != null)
        {
            generalPanel.SetActive(!generalPanel.ActiveSelf);
            return;
        }
        generalPanel = new SceneObject("~GeneralDebugPanel", Object);
        generalPanel.Add<GeneralDebugPanelScript>();
    }
}
