using Quellmarch.Meta;

namespace Quellmarch.Menus;

/// <summary>The player has more than one hero. Whoever starts the campaign over keeps them.</summary>
public sealed class LevelSelectionHeroesToChoose : LevelSelectionFeature
{
    public override bool CheckCondition(bool isBeforeCompleteStageAnimation)
    {
        var heroes = GameManager.GetInstance().GetHeroesManager();
        return base.CheckCondition(isBeforeCompleteStageAnimation) && heroes.GetHeroes().Count(hero => !heroes.GetHeroRoomData(hero).lockedByStage) > 1;
    }
}
