using Quellmarch.Meta;
using Quellmarch.Scripting;

namespace Quellmarch.Hud;

/// <summary>Shows what the stage is about, and the current goal.</summary>
public sealed class MissionsOptionPanelScript : Component, OptionsPanel
{
    /// <summary>Has a <see cref="MissionView"/>.</summary>
    public SceneObject primaryMissionViewObject = null!;

    public LocalizedUITextScript? missionBriefingTitleText;
    public LocalizedUITextScript missionBriefingText = null!;

    private MissionsManager? missionsManager;
    private StageDefinition? stageDefinition;

    public void Configure(MissionsManager manager, StageDefinition? stage) => (missionsManager, stageDefinition) = (manager, stage);

    public void Refresh()
    {
        if (missionsManager == null) return;
        primaryMissionViewObject.Get<MissionView>()!.Configure(missionsManager.GetMainMission());
        if (missionBriefingTitleText != null) missionBriefingTitleText.SetText(stageDefinition == null ? "" : LevelsData.GetTitle(stageDefinition));
        if (stageDefinition == null) missionBriefingText.SetText("");
        else missionBriefingText.SetLocalizedKey(LevelsData.GetLevelData(stageDefinition.localizationKey).Briefing);
    }
}
