namespace Quellmarch.Meta;

/// <summary>The stages in the savegame.</summary>
public sealed class StagesProgress(StagesProgressData stagesProgressData)
{
    public Dictionary<string, StageProgress> GetStages() => stagesProgressData.stages;

    /// <summary>Null if the player has no record for the stage.</summary>
    public StageProgress? GetStageProgress(string stageId) => stagesProgressData.stages.GetValueOrDefault(stageId);

    public bool IsCompleted(string stageId) => GetStageProgress(stageId)?.IsCompleted() == true;

    /// <summary>Stores the record under its own id.</summary>
    public void UpdateStageProgress(StageProgress progress) =>
        stagesProgressData.stages[progress.stageId ?? throw new ArgumentException("The progress of a stage without an id can't be stored")] = progress;
}
