namespace Quellmarch.Menus;

/// <summary>The player has enough credits for a known power.</summary>
public sealed class StoreUnusedCreditsAlertScript : LevelSelectionAlert
{
    public override bool CheckCondition() => base.CheckCondition()
        && Game.GetCurrentSavegame().GetSavegamePowers().GetPowers()
            .Exists(static power => power.powerKey is { } key && Game.GetStoreManager().CanBuyItem(key));
}
