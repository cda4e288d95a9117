namespace Quellmarch.Menus;

/// <summary>Marks that there is a new alternative mode.</summary>
public sealed class LevelSelectionModesNewMode : LevelSelectionOwnRuleFeature
{
    public override bool CheckCondition(bool isBeforeCompleteStageAnimation) => Stages.NewModeToShow();
}
