namespace Quellmarch.Menus;

/// <summary>The selected hero can improve a skill.</summary>
public sealed class HeroroomViewLevelSelectionAlertScript : LevelSelectionAlert
{
    /// <summary>The number of his skill points.</summary>
    public override int GetNumber() => Game.GetHeroesManager().GetHeroRoomData(Game.GetHeroesManager().GetSelectedHeroKey()).skillpoints;

    public override bool CheckCondition() => base.CheckCondition() && GetNumber() > 0;
}
