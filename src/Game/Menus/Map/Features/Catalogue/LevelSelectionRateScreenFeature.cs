namespace Quellmarch.Menus;

/// <summary>Asks at every opening of the map whether the player may be asked for his opinion.</summary>
public sealed class LevelSelectionRateScreenFeature : LevelSelectionOwnRuleFeature
{
    public override bool CheckCondition(bool isBeforeCompleteStageAnimation) => true;
}
