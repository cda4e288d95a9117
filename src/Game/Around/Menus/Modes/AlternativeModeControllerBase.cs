using Quellmarch.Meta;
using Quellmarch.Scripting;

namespace Quellmarch.Menus;

/// <summary>What the map's panels, the rows of the list and the briefing need from the owner of the modes.</summary>
public interface AlternativeModeControllerBase : IEngineObject
{
    void OpenMissionsList();
    void OpenBriefing(StageModeConfiguration mission);
    void PlayMission(StageModeConfiguration mission);
    StageDefinition GetStageDefinition(StageModeConfiguration mission);
    StageProgress GetStageProgress(StageModeConfiguration mission);
    StageDefinition? GetStageDependency(StageModeConfiguration mission);
    bool IsDependencyCompleted(string stageId);
    int GetCampaignStageNumber(StageDefinition stage);
    bool IsModeShown(StageDefinition stage);
    void MarkModeShown(StageDefinition stage);
    bool ExistMissionUnlocked();
}
