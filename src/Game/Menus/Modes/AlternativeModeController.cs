using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Scripting;
using Quellmarch.Services;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>The list of all modes. One that is chosen gets its own briefing, and the list comes back behind it.</summary>
public sealed class AlternativeModeController : WindowViewAnimated, MapWindow
{
    [NameOf("message")] private const string Tutorial = "TUTORIAL_MODES";

    public AlternativeModeListData data = null!;
    public AlternativeModeList view = null!;
    public Button closeButton = null!;

    /// <summary>Holds an <see cref="AlternativeModeBriefing"/>.</summary>
    public Template briefingTemplate = null!;
    public Template messageTooltipTemplate = null!;

    private AlternativeModeBriefing briefing = null!; // from its start on

    private static GameManager Game => GameManager.GetInstance();
    private static Savegame Savegame => Game.GetCurrentSavegame();
    private static StagesManager Stages => Game.GetStagesManager();

    public static bool IsUnlocked(StageModeConfiguration mission) =>
        Stages.GetStagesProgress().IsCompleted(Stages.GetStageDefinition(mission.stageId).dependencyStageId);

    public bool ExistMissionUnlocked() => CountUnlocked() > 0;

    public void Open()
    {
        view.UpdateMissions(data.GetMissions(), OpenBriefing);
        OpenWindow();
        Game.PlayerEventsService.NotifyEvent(new ScreenOpenEvent { screenName = "ModesScreen", screenClass = "ModesScreen" });
        Savegame.SetBooleanSetting(SavegameConstants.ModesTutorialNewModeReady, false);
        FirstVisit.Explain(this, SavegameConstants.ModesTutorialShown, messageTooltipTemplate, Tutorial);
    }

    protected override void OnStart()
    {
        closeButton.Clicked.Add(HandleBackButton);
        briefing = briefingTemplate.Instantiate().GetInChildren<AlternativeModeBriefing>(includeInactive: true)!;
        briefing.StartDisabled();
        briefing.EventWindowClosed.Add(_ => ComeBack());
        PraiseOnce();
        LookForNewMode();
    }

    private static bool IsHidden(StageModeConfiguration mission) => Stages.GetStageDefinition(mission.stageId).hidden;

    private int CountUnlocked() => data.GetMissions().Count(static mission => !IsHidden(mission) && IsUnlocked(mission));

    private void OpenBriefing(StageModeConfiguration mission)
    {
        Deactivate(); // nobody hears that it closes, because it comes back
        if (Stages.GetStagesProgress().GetStageProgress(mission.stageId) is { } progress) progress.briefingOpenTimes++;
        briefing.Show(mission);
    }

    private void ComeBack()
    {
        view.UpdateMissions(data.GetMissions(), OpenBriefing);
        Activate();
    }

    /// <summary>Once for each number of modes that there were.</summary>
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
