namespace Quellmarch.Menus;

/// <summary>An upgrade is available and affordable.</summary>
public sealed class UpgradesViewLevelSelectionAlertScript : LevelSelectionAlert
{
    public override bool CheckCondition() => base.CheckCondition() && Game.GetUpgradesManager().CanBuySomeUpgrade();
}
