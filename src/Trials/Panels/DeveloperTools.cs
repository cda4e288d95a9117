using Quellmarch.Hud;
using Quellmarch.Meta;
using Quellmarch.Scripting;
using Quellmarch.Windows;

namespace Quellmarch.Developer;

/// <summary>
/// The developer tools in each scene: F2 shows its story, F3 opens the battle's panel, and F4 the general one. A normal game has none of
/// them.
/// </summary>
public sealed class DeveloperTools : Component
{
    private DebugPanelScript panel = null!;
    private SceneObject? generalPanel; // set when it is first used

    /// <summary>
    /// Adds the tools to every scene from now on, and shows the whole log on the console. Analytics events and battle statistics are also
    /// written to files.
    /// </summary>
    public static void AddToScenes()
    {
        Log.ConsoleLevel = LogLevel.Info;
        EngineLog.IsLogEnabled = true;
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
