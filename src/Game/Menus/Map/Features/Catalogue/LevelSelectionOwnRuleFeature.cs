namespace Quellmarch.Menus;

/// <summary>Applies by its own rule alone, in both passes: neither flags nor other features matter. It comes with the panels from the beginning.</summary>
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
