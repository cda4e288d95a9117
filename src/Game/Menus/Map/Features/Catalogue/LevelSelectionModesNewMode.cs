namespace Quellmarch.Menus;

/// <summary>Marks that a new way to play waits.</summary>
public sealed class LevelSelectionModesNewMode : LevelSelectionOwnRuleFeature
{
    public override bool CheckCondition(bool isBeforeCompleteStageAnimation) => Stages.NewModeToShow();
}
