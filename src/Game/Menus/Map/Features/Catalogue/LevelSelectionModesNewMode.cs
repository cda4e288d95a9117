namespace Quellmarch.Menus;

/// <summary>Marks that a new way to play waits. Neither flags nor passes nor other features matter.</summary>
public sealed class LevelSelectionModesNewMode : LevelSelectionFeature
{
    public override bool CheckCondition(bool isBeforeCompleteStageAnimation) => Stages.NewModeToShow();

    protected override void OnCreate()
    {
        base.OnCreate();
        IsVisible = true;
    }
}
