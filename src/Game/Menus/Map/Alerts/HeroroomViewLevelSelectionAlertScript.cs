namespace Quellmarch.Menus;

/// <summary>The chosen hero can learn something.</summary>
public sealed class HeroroomViewLevelSelectionAlertScript : LevelSelectionAlert
{
    public override bool CheckCondition()
    {
        if (!base.CheckCondition()) return false;
        var heroes = Game.GetHeroesManager();
        return heroes.GetHeroRoomData(heroes.GetSelectedHeroKey()).skillpoints > 0;
    }
}
