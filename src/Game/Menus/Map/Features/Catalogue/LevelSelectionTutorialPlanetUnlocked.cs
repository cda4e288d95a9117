namespace Quellmarch.Menus;

/// <summary>The next planet can be reached. Neither flags nor passes nor other features matter.</summary>
public sealed class LevelSelectionTutorialPlanetUnlocked : LevelSelectionFeature
{
    public override bool CheckCondition(bool isBeforeCompleteStageAnimation) => Stages.IsPlanetToUnlock();

    protected override void OnCreate()
    {
        base.OnCreate();
        IsVisible = true;
    }
}
