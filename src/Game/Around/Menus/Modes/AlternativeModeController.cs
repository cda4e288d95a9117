using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Scripting;
using Quellmarch.Services;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>The list of all alternative modes. The selected one gets its own briefing, after which the list returns.</summary>
public sealed class AlternativeModeController : WindowViewAnimated, AlternativeModeControllerBase, MapWindow
{
    [NameOf("message")] private const string Tutorial = "TUTORIAL_MODES", StageMissing = "STAGE_MISSING";

    public AlternativeModeListData data = null!;
    public AlternativeModeList view = null!;
    public Button closeButton = null!;

    [Carries(typeof(AlternativeModeBriefing))] public Template briefingTemplate = null!;
    public Template messageTooltipTemplate = null!;

    private AlternativeModeBriefing briefing = null!; // set in OnStart
    private MessageTooltipScript? messageTooltipScript;

    /// <summary>Knows the difficulties that the briefing offers; null if there are none.</summary>
    public DifficultySelectionView? DifficultySelectionView { get; set; }

    private static GameManager Game => GameManager.GetInstance();
    private static Savegame Savegame => Game.GetCurrentSavegame();
    private static StagesManager Stages => Game.GetStagesManager();

    public void Open() => OpenMissionsList();

    public void OpenMissionsList() => OpenMissionsList(openFromOutside: true);

    /// <param name="openFromOutside">False when returning from a briefing, while the list was waiting.</param>
    public void OpenMissionsList(bool openFromOutside)
    {
        view.UpdateMissions(data.GetMissions(), this);
        if (openFromOutside) OpenWindow();
        else Activate();
        if (!openFromOutside) return;
        FirstVisit.Explain(this, SavegameConstants.ModesTutorialShown, messageTooltipTemplate, Tutorial);
        Game.PlayerEventsService.NotifyEvent(new ScreenOpenEvent { screenName = "ModesScreen", screenClass = "ModesScreen" });
        Savegame.SetBooleanSetting(SavegameConstants.ModesTutorialNewModeReady, false);
    }

    public void OpenBriefing(StageModeConfiguration mission)
    {
        Deactivate(); // the list isn't reported as closed, because it comes back
        GetStageProgress(mission).briefingOpenTimes++;
        briefing.Show(mission, GetStageDefinition(mission));
    }

    public void PlayMission(StageModeConfiguration mission)
    {
        if (mission.stage == null || !LoadingSceneScript.CanLoad(mission.stage.Name)) ShowMessage(StageMissing);
        else if (LoadingSceneScript.LoadScene(mission.stage.Name)) Game.PlayerEventsService.NotifyEvent(new ModesStarted());
    }

    public StageDefinition GetStageDefinition(StageModeConfiguration mission) => Stages.GetStageDefinition(mission.stageId);

    /// <summary>For a stage without a record, returns a new one that isn't stored.</summary>
    public StageProgress GetStageProgress(StageModeConfiguration mission) => Stages.GetStageProgress(mission.stageId, createIfNotExists: true)!;

    public StageDefinition? GetStageDependency(StageModeConfiguration mission) =>
        GetStageDefinition(mission).dependencyStageId is { Length: > 0 } needed ? Stages.GetStageDefinition(needed) : null;

    public bool IsDependencyCompleted(string stageId) => Stages.GetStagesProgress().IsCompleted(stageId);

    /// <summary>Starts at 1; 0 if the stage isn't part of the campaign.</summary>
    public int GetCampaignStageNumber(StageDefinition stage) => Stages.GetCampaignDefinition().GetStageNumber(stage);

    public bool IsModeShown(StageDefinition stage) => Savegame.IsModeShown(stage.stageId);

    public void MarkModeShown(StageDefinition stage) => Savegame.MarkModeAsShown(stage.stageId);

    public bool ExistMissionUnlocked() => CountUnlocked() > 0;

    protected override void OnStart()
    {
        closeButton.Clicked.Add(HandleBackButton);
        briefing = briefingTemplate.Instantiate().GetInChildren<AlternativeModeBriefing>(includeInactive: true)!;
        briefing.StartDisabled();
        briefing.Configure(this, DifficultySelectionView);
        briefing.EventWindowClosed.Add(_ => OpenMissionsList(openFromOutside: false));
        PraiseOnce();
        LookForNewMode();
    }

    private int CountUnlocked() =>
        data.GetMissions().Select(GetStageDefinition).Count(stage => !stage.hidden && IsDependencyCompleted(stage.dependencyStageId));

    private void ShowMessage(string key)
    {
        if (messageTooltipScript == null)
            messageTooltipScript = messageTooltipTemplate.Instantiate().GetInChildren<MessageTooltipScript>(includeInactive: true)!;
        messageTooltipScript.Show(MessageTooltipData.GetMessageTooltipData(key, []));
    }

    /// <summary>Congratulates the player once. If modes are added later, it does so again.</summary>
    private void PraiseOnce()
    {
        var missions = data.GetMissions();
        if (missions.Count == Savegame.GetModesCountWhenCompleted()) return;
        if (!missions.TrueForAll(static mission => Stages.GetStagesProgress().IsCompleted(mission.stageId))) return;
        Game.PlayerEventsService.NotifyEvent(new ModesCompletedAll { count = missions.Count });
        Savegame.SetModesCountWhenCompleted(missions.Count);
    }

    private void LookForNewMode()
    {
        var unlocked = CountUnlocked();
        if (unlocked <= Savegame.GetLastModesShownCount()) return;
        Savegame.SetBooleanSetting(SavegameConstants.ModesTutorialNewModeReady, true);
        Savegame.SetLastModesShownCount(unlocked);
    }
}
