namespace Quellmarch.Menus;

/// <summary>Rewards wait to be fetched.</summary>
public sealed class AchievementsViewLevelSelectionAlertScript : LevelSelectionAlert
{
    public override int GetNumber() => Game.GetAchievements().GetAchievementsToCollectCount();

    public override bool CheckCondition() => base.CheckCondition() && GetNumber() > 0;
}
