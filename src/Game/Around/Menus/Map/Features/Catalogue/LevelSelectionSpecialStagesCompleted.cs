namespace Quellmarch.Menus;

/// <summary>The player's progress is within a certain range.</summary>
public class LevelSelectionSpecialStagesCompleted : LevelSelectionFeature
{
    /// <summary>Stage numbers of the campaign, both included; 0 for no limit.</summary>
    public int minStageCompleted, maxStageCompleted;

    public override bool CheckCondition(bool isBeforeCompleteStageAnimation) =>
        base.CheckCondition(isBeforeCompleteStageAnimation) && CheckStageRange(Stages.GetLastCompletedStageNumber());

    public virtual bool CheckStageRange(int stageNumber) =>
        (minStageCompleted <= 0 || stageNumber >= minStageCompleted) && (maxStageCompleted <= 0 || stageNumber <= maxStageCompleted);
}
