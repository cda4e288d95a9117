using Quellmarch.Meta;

namespace Quellmarch.Menus;

/// <summary>A new hero waits to be looked at.</summary>
public sealed class LevelSelectionTutorialHeroUnlocked : LevelSelectionFeature
{
    public override bool CheckCondition(bool isBeforeCompleteStageAnimation) =>
        base.CheckCondition(isBeforeCompleteStageAnimation) && GameManager.GetInstance().GetHeroesManager().ExistsNewHeroUnlocked();
}
