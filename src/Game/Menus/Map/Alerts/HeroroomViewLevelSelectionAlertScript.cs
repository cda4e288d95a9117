namespace Quellmarch.Menus;

/// <summary>The chosen hero can learn something.</summary>
public sealed class HeroroomViewLevelSelectionAlertScript : LevelSelectionAlert
{
    /// <summary>Of his skill points.</summary>
    public override int GetNumber() => Game.GetHeroesManager().GetHeroRoomData(Game.GetHeroesManager().GetSelectedHeroKey()).skillpoints;

    public override bool CheckCondition() => base.CheckCondition() && GetNumber() > 0;
}
