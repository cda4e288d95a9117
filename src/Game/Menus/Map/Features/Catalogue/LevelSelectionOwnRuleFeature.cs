namespace Quellmarch.Menus;

/// <summary>
/// Only depends on its own condition, in both passes; flags and other features are ignored. It appears together with the panels from
/// the start.
/// </summary>
public abstract class LevelSelectionOwnRuleFeature : LevelSelectionFeature
{
    public sealed override bool IsShownBeforeCompleteStageAnimations => true;

    public abstract override bool CheckCondition(bool isBeforeCompleteStageAnimation);

    protected override void OnCreate()
    {
        base.OnCreate();
        IsVisible = true;
    }
}
