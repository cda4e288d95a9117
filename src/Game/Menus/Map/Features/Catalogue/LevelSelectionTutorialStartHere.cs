namespace Quellmarch.Menus;

/// <summary>Points at the stage that comes next.</summary>
public sealed class LevelSelectionTutorialStartHere : LevelSelectionFeature
{
    /// <summary>Of the campaign; 0 before the very first one is won.</summary>
    public int stageNumber;

    public override bool CheckCondition(bool isBeforeCompleteStageAnimation) =>
        base.CheckCondition(isBeforeCompleteStageAnimation) && Stages.GetLastCompletedStageNumber() + 1 == stageNumber;
}
