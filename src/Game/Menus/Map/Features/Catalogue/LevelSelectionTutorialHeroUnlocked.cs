using Quellmarch.Meta;

namespace Quellmarch.Menus;

/// <summary>There is a new hero to look at.</summary>
public sealed class LevelSelectionTutorialHeroUnlocked : LevelSelectionFeature
{
    public override bool CheckCondition(bool isBeforeCompleteStageAnimation) =>
        base.CheckCondition(isBeforeCompleteStageAnimation) && GameManager.GetInstance().GetHeroesManager().ExistsNewHeroUnlocked();
}
