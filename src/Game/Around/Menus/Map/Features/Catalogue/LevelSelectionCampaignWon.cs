namespace Quellmarch.Menus;

/// <summary>The player is about to be congratulated on the whole campaign. First in a group, it lets all other news wait for the next visit.</summary>
public sealed class LevelSelectionCampaignWon : LevelSelectionFeature
{
    public override bool CheckCondition(bool isBeforeCompleteStageAnimation) => HudViewScript.IsCongratulationDue;
}
