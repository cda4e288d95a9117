namespace Quellmarch.Meta;

/// <summary>Knows every stage and how far the player is. Each change of progress is saved at once.</summary>
public interface StagesManager
{
    CampaignDefinition GetCampaignDefinition();

    /// <summary>The first of the campaign that is not completed; the very first when all are.</summary>
    StageDefinition GetCurrentStageDefinition();

    /// <summary>-1 when none is.</summary>
    int GetLastCompletedStageNumber();

    /// <summary>A record that is created here is not stored before <see cref="UpdateStageProgress"/>.</summary>
    StageProgress? GetStageProgress(string stageId, bool createIfNotExists);
    void UpdateStageProgress(StageProgress progress);
    StageDefinition GetStageDefinition(string stageId);

    /// <summary>One more victory, at the difficulty that is selected.</summary>
    void CompleteStage(StageDefinition stage);

    /// <summary>The highest completed stage, while the map has not shown its completion.</summary>
    StageProgress? GetNotShownCompletedAnimationStage();
    void MarkStageCompletedAnimationAsShown(string stageId);
    void MarkStageUnlockedAnimationAsShown(string stageId);
    StagesProgress GetStagesProgress();
    bool IsMainCampaignCompleted();
    void UnlockStage(string stageId);
    void SetStageVisible(string stageId);

    /// <summary>All stages by id, special missions too, in the order of the file.</summary>
    Dictionary<string, StageDefinition> GetStageDefinitions();
    PlanetInfo GetPlanetInfo(Planet planet);

    /// <summary>-1 for a planet without stages.</summary>
    int GetFirstStageNumber(Planet planet);
    int GetLastStageNumber(Planet planet);

    /// <summary>The next stage lies on a planet that is still locked and may now be opened.</summary>
    bool IsPlanetToUnlock();
    bool IsModesAlertShown();
    bool NewModeToShow();
}
