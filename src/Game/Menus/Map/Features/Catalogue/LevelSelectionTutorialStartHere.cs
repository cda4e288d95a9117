namespace Quellmarch.Menus;

/// <summary>Points at the next stage.</summary>
public sealed class LevelSelectionTutorialStartHere : LevelSelectionFeature
{
    /// <summary>In the campaign; 0 before the first victory.</summary>
    public int stageNumber;

    public override bool CheckCondition(bool isBeforeCompleteStageAnimation) =>
        base.CheckCondition(isBeforeCompleteStageAnimation) && Stages.GetLastCompletedStageNumber() + 1 == stageNumber;
}
