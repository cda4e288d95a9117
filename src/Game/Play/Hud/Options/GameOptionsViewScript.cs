using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Scripting;
using Quellmarch.Windows;

namespace Quellmarch.Hud;

/// <summary>
/// The window that opens when the player pauses a battle: the mission, and the ways to leave the battle. It only asks. Its handler pauses
/// the battle, continues it or ends it.
/// </summary>
public class GameOptionsViewScript : WindowViewScript, GameOptionsView
{
    [NameOf("question")] private const string RestartQuestion = "RESTART_MISSION", LeaveQuestion = "QUIT_GAME";
    [NameOf("text")] private const string PowersAreGone = "LEAVING_POWERS_ARE_GONE";

    /// <summary>Has a <see cref="MissionsOptionPanelScript"/>.</summary>
    public SceneObject missionsView = null!;

    public Button closeButton = null!, restartButton = null!, mainMenuButton = null!;

    /// <summary>Also closes the window.</summary>
    public Button? continueButton;

    /// <summary>Selected while sounds and music are on.</summary>
    public SelectableButtonScript? buttonSoundFX, buttonMusic;

    public Template confirmTooltipTemplate = null!;
    public WindowTransitionAnimatorImpl windowTransition = null!;

    private GameOptionsHandler? gameOptionsHandler;
    private ContinueKeysScript? continueKeys;
    private ConfirmDialogScript confirmRestartTooltipScript = null!, confirmQuitTooltipScript = null!;

    protected MissionsManager? MissionManager { get; private set; }

    protected UserSettings? UserSettings { get; private set; }

    public virtual void Configure(MissionsManager? missionsManager, StageDefinition? stage)
    {
        MissionManager = missionsManager;
        if (missionsManager != null) missionsView.Get<MissionsOptionPanelScript>()!.Configure(missionsManager, stage);
    }

    public virtual void SetUserSettings(UserSettings settings)
    {
        UserSettings = settings;
        if (buttonSoundFX != null) buttonSoundFX.SetSelected(!settings.SoundsMuted);
        if (buttonMusic != null) buttonMusic.SetSelected(!settings.MusicMuted);
    }

    public virtual void Open(GameOptionsHandler handler)
    {
        gameOptionsHandler = handler;
        Show();
        ShowMissionsScreen();
        windowTransition.Open();
    }

    public virtual void Show() => OpenWindow();

    public virtual void ShowMissionsScreen()
    {
        missionsView.SetActive(MissionManager != null);
        var panel = missionsView.Get<OptionsPanel>();
        if (Exists(panel)) panel.Refresh();
    }

    public override void Close() => gameOptionsHandler?.Close(this);

    public virtual void HideView()
    {
        if (!IsOpen()) return;
        canvasGroup!.Interactable = false; // the battle is already running again
        windowTransition.Close(_ => HideWindow());
    }

    public virtual void OnButtonRestartMission() => Ask(confirmRestartTooltipScript, RestartQuestion, OnRestartMissionConfirm);

    public virtual void OnButtonMainMenu() => Ask(confirmQuitTooltipScript, LeaveQuestion, OnQuitMissionConfirm);

    public override void HandleBackButton()
    {
        if (!confirmRestartTooltipScript.IsOpen && !confirmQuitTooltipScript.IsOpen) base.HandleBackButton();
    }

    /// <summary>Whether Enter and Space may close the window. They don't answer a question, nor does the battle's Space reach a closed window.</summary>
    protected virtual bool CanContinueByKey => IsOpen() && !confirmRestartTooltipScript.IsOpen && !confirmQuitTooltipScript.IsOpen;

    protected override void OnFrame()
    {
        if (continueKeys != null) continueKeys.Enabled = CanContinueByKey;
    }

    protected override void OnCreate()
    {
        confirmRestartTooltipScript = MakeDialog();
        confirmQuitTooltipScript = MakeDialog();
        closeButton.Clicked.Add(Close);
        if (continueButton != null)
        {
            continueButton.Clicked.Add(Close);
            continueKeys = continueButton.Get<ContinueKeysScript>();
        }
        restartButton.Clicked.Add(OnButtonRestartMission);
        mainMenuButton.Clicked.Add(OnButtonMainMenu);
        if (buttonSoundFX != null) buttonSoundFX.EventClick.Add(ToggleSoundFxEnable);
        if (buttonMusic != null) buttonMusic.EventClick.Add(ToggleMusicEnable);
        HideWindow();
    }

    protected override void OnWindowOpen()
    {
        base.OnWindowOpen();
        if (blockLayerButton != null) blockLayerButton.Object.SetActive(true);
    }

    protected override void OnWindowClosed()
    {
        base.OnWindowClosed();
        if (blockLayerButton != null) blockLayerButton.Object.SetActive(false);
    }

    private static void Ask(ConfirmDialogScript dialog, string key, Action confirmed)
    {
        var question = ConfirmDialogData.GetConfirmTooltipData(key);
        if (UniqueGameObjects.GetPowersUI() is { HasSpentStock: true }) question.text += "\n" + Localization.GetLocalizedString(PowersAreGone);
        dialog.Show(question, _ => confirmed(), static no => no.Hide(), static no => no.Hide());
    }

    private static void Tell(Action<string, string, float, string> what)
    {
        if (TriggerLogic.Current is TriggerLogicCampaign stage)
            what($"{GameQuality.GameDifficulty}", stage.stageId, stage.PlayedTime, stage.GetSelectedHeroInStage());
    }

    private ConfirmDialogScript MakeDialog()
    {
        var made = confirmTooltipTemplate.Instantiate();
        made.SetActive(false);
        var dialog = made.GetInChildren<ConfirmDialogScript>(includeInactive: true)!;
        dialog.autoHideOnButtonClick = false; // if the player leaves the stage, the dialog stays until the loading screen covers it
        return dialog;
    }

    private void OnRestartMissionConfirm()
    {
        gameOptionsHandler?.Restart(this);
        Tell(AnalyticsHelper.Restart);
    }

    private void OnQuitMissionConfirm()
    {
        gameOptionsHandler?.Surrender(this);
        Tell(AnalyticsHelper.Quit);
    }

    private void ToggleSoundFxEnable(SelectableButtonScript button)
    {
        button.SetSelected(!button.IsSelected());
        if (UserSettings != null) UserSettings.SoundsMuted = !button.IsSelected();
    }

    private void ToggleMusicEnable(SelectableButtonScript button)
    {
        button.SetSelected(!button.IsSelected());
        if (UserSettings != null) UserSettings.MusicMuted = !button.IsSelected();
    }
}
