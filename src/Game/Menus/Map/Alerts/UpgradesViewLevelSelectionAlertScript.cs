namespace Quellmarch.Menus;

/// <summary>An upgrade is open and can be paid.</summary>
public sealed class UpgradesViewLevelSelectionAlertScript : LevelSelectionAlert
{
    public override bool CheckCondition() => base.CheckCondition() && Game.GetUpgradesManager().CanBuySomeUpgrade();
}
