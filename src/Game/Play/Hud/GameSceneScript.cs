using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Scripting;
using Quellmarch.Windows;

namespace Quellmarch.Hud;

/// <summary>
/// Owns the windows over a battle: the options, the pause after the player has switched to a different window, and the outcome. While one
/// of them is open, the game is paused and the HUD is hidden.
/// </summary>
[Order(-95)] // creates the pool of modifiers before the first unit
public sealed partial class GameSceneScript : Component, GameOptionsHandler, MissionOutcomeHandler
{
    public const string GAME_SCENE_NAME = "~GameScene";

    private GameOptionsView? gameOptions; // these are null in a battle without a configuration
    private SuperPauseView? superPauseView;
    private MissionOutcome? missionOutcome;
    private bool optionsOpen, superPauseActivated;

    /// <summary>Null until the stage has ended and its outcome is shown.</summary>
    public MissionStatus? Outcome { get; private set; }

    /// <summary>
    /// Also true while the camera is still moving to the place of the outcome, and during the film of a victory. Whoever left then would
    /// lose it.
    /// </summary>
    private bool IsOver => Outcome != null || TriggerLogic.Current != null && GenericLogic.IsGameFinished
        || TriggerLogic.Current is TriggerLogicCampaign { IsDecided: true };

    public static GameSceneScript GetInstance() => GameObjectExtensions.GetSceneSingleton<GameSceneScript>(GAME_SCENE_NAME);

    public void ShowGameOptions()
    {
        if (!Exists(gameOptions) || optionsOpen || superPauseActivated || IsOver || LoadingSceneScript.IsChanging) return;
        optionsOpen = true;
        GamePause.Instance.Pause();
        var director = TriggerLogic.Current as TriggerLogicCampaign;
        if (director == null) gameOptions.Configure(null, null);
        else gameOptions.Configure(director.MissionsManager, director.Stage);
        gameOptions.Open(this);
        HideHud();
    }

    public void ShowMissionOutcome(MissionStatus status)
    {
        if (superPauseActivated) HideSuperPause(); // from now on, the outcome pauses the battle
        Outcome = status;
        GamePause.Instance.Pause();
        if (Exists(missionOutcome)) missionOutcome.Show(status, this);
        if (UniqueGameObjects.GetGameCanvas() is { } canvas && canvas.Get<CoveredBarsScript>() is { } bars) bars.HideAll(); // they would shine through it
        GameManager.SaveProgress();
        HideHud();
    }

    public void ShowSuperPause()
    {
        if (!Exists(superPauseView)) return;
        superPauseActivated = true;
        GamePause.Instance.Pause();
        superPauseView.ShowView();
    }

    public void HideSuperPause()
    {
        if (superPauseActivated) GamePause.Instance.Resume(); // a click while the window is disappearing must not resume the game again
        superPauseActivated = false;
        if (Exists(superPauseView) && superPauseView.IsOpen()) superPauseView.HideView();
    }

    public static void ShowHud()
    {
        if (UniqueGameObjects.GetGameHud() is GameHudScript hud) hud.Show();
    }

    public static void HideHud()
    {
        if (UniqueGameObjects.GetGameHud() is GameHudScript { IsHidden: false } hud) hud.Hide(animate: true);
    }

    void GameOptionsHandler.Close(GameOptionsView view)
    {
        if (!optionsOpen || LoadingSceneScript.IsChanging) return;
        optionsOpen = false;
        GamePause.Instance.Resume();
        view.HideView();
        ShowHud();
    }

    void GameOptionsHandler.Restart(GameOptionsView view) => RestartScene();

    void GameOptionsHandler.Surrender(GameOptionsView view) => ReturnToLevelSelectionScene();

    void MissionOutcomeHandler.TryAgain() => RestartScene();

    void MissionOutcomeHandler.Surrender() => ReturnToLevelSelectionScene();

    protected override void OnCreate()
    {
        HearOfRestart();
        ModifiersPoolSingleton.Init();
        TagsController.Init();
        if (SceneObject.FindFirst<GameSceneConfiguration>() is GameSceneConfiguration configuration) MakeWindows(configuration);
    }

    // Added last, because everything else that reacts to the Escape key has priority.
    protected override void OnStart() => Object.Add<EscapeTaker>().Taken.Add(OnEscape);

    // Other components can end a pause too, for example an explanation that closes.
    protected override void OnFrame()
    {
        if ((optionsOpen || Outcome != null) && !GamePause.Instance.IsPaused() && !LoadingSceneScript.IsChanging) GamePause.Instance.Pause();
    }

    protected override void OnApplicationPause(bool paused)
    {
        if (paused && !GamePause.Instance.IsPaused()) ShowSuperPause();
    }

    protected override void OnQuit()
    {
        GenericLogic.PayNow();
        GameManager.SaveProgress(); // the manager may already have done so, too early
    }

    protected override void OnDestroy() => GamePause.Instance.Resume();

    /// <summary>Goes back one step in an open menu, or deselects anything except units. False if there is nothing to go back from.</summary>
    private static bool StepBack()
    {
        if (SceneObject.FindFirst<SelectedObjectQuickMenuScript>() is { } menus && menus.StepBack()) return true;
        var holder = UniqueGameObjects.GetGameBackgroundTouch();
        if (holder == null || holder.Selected is var selected && (selected == null || Exists(selected.Get<UnitsSelection>()))) return false;
        holder.UnselectObject();
        return true;
    }

    private void MakeWindows(GameSceneConfiguration configuration)
    {
        missionOutcome = configuration.missionOutcomeTemplate.Instantiate().GetInChildren<MissionOutcome>(includeInactive: true)!;
        missionOutcome.Close();

        var options = configuration.ingameOptionsTemplate.Instantiate().GetInChildren<GameOptionsViewScript>(includeInactive: true)!;
        options.HideView();
        options.SetUserSettings(GameManager.GetInstance().UserSettings);
        gameOptions = options;

        superPauseView = configuration.superPauseTemplate.Instantiate().GetInChildren<SuperPauseView>(includeInactive: true)!;
        superPauseView.StartDisabled();
        superPauseView.Configure(HideSuperPause);
    }

    /// <summary>Goes back one step. If there is none, pauses the battle.</summary>
    private void OnEscape()
    {
        if (superPauseActivated) HideSuperPause();
        else if (UniqueGameObjects.GetGameHud() is GameHudScript { IsHidden: false } && !StepBack()) ShowGameOptions();
    }
}
