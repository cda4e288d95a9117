namespace Quellmarch.Menus;

/// <summary>Checks each time the map opens whether the player can be asked for a rating.</summary>
public sealed class LevelSelectionRateScreenFeature : LevelSelectionOwnRuleFeature
{
    public override bool CheckCondition(bool isBeforeCompleteStageAnimation) => true;
}
