namespace Quellmarch.Menus;

/// <summary>The player can collect rewards.</summary>
public sealed class AchievementsViewLevelSelectionAlertScript : LevelSelectionAlert
{
    public override int GetNumber() => Game.GetAchievements().GetAchievementsToCollectCount();

    public override bool CheckCondition() => base.CheckCondition() && GetNumber() > 0;
}
