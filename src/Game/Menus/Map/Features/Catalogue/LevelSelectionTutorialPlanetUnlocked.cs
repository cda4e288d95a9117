namespace Quellmarch.Menus;

/// <summary>The next planet can be unlocked.</summary>
public sealed class LevelSelectionTutorialPlanetUnlocked : LevelSelectionOwnRuleFeature
{
    public override bool CheckCondition(bool isBeforeCompleteStageAnimation) => Stages.IsPlanetToUnlock();
}
