namespace Quellmarch.Meta;

/// <summary>Knows every stage and the player's progress. Each change of progress is saved immediately.</summary>
public interface StagesManager
{
    CampaignDefinition GetCampaignDefinition();

    /// <summary>The first campaign stage that isn't completed, or the very first one if all are.</summary>
    StageDefinition GetCurrentStageDefinition();

    /// <summary>-1 if no stage is completed.</summary>
    int GetLastCompletedStageNumber();

    /// <summary>A newly created record isn't stored until <see cref="UpdateStageProgress"/> is called.</summary>
    StageProgress? GetStageProgress(string stageId, bool createIfNotExists);
    void UpdateStageProgress(StageProgress progress);
    StageDefinition GetStageDefinition(string stageId);

    /// <summary>The stage that is played in this scene; null if it is a different kind of scene.</summary>
    StageDefinition? FindStage(string scene);

    /// <summary>Adds a victory at the current difficulty.</summary>
    void CompleteStage(StageDefinition stage);

    /// <summary>The highest completed stage, if the map hasn't shown its completion yet.</summary>
    StageProgress? GetNotShownCompletedAnimationStage();
    void MarkStageCompletedAnimationAsShown(string stageId);
    void MarkStageUnlockedAnimationAsShown(string stageId);
    StagesProgress GetStagesProgress();
    bool IsMainCampaignCompleted();
    void UnlockStage(string stageId);
    void SetStageVisible(string stageId);

    /// <summary>All stages by id in the order of the file, including special missions.</summary>
    Dictionary<string, StageDefinition> GetStageDefinitions();
    PlanetInfo GetPlanetInfo(Planet planet);

    /// <summary>-1 if the planet has no stages.</summary>
    int GetFirstStageNumber(Planet planet);
    int GetLastStageNumber(Planet planet);

    /// <summary>Whether the next stage is on a locked planet that can now be unlocked.</summary>
    bool IsPlanetToUnlock();
    bool IsModesAlertShown();
    bool NewModeToShow();
}
