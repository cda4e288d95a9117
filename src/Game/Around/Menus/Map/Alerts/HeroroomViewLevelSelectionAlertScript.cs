namespace Quellmarch.Menus;

/// <summary>The selected hero can improve a skill. The button itself writes how many points he has; see <see cref="HeroRoomButtonScript"/>.</summary>
public sealed class HeroroomViewLevelSelectionAlertScript : LevelSelectionAlert
{
    public override bool CheckCondition() =>
        base.CheckCondition() && Game.GetHeroesManager().GetHeroRoomData(Game.GetHeroesManager().GetSelectedHeroKey()).skillpoints > 0;
}
