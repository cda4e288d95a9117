namespace Quellmarch.Menus;

/// <summary>The credits are enough for a power that the player knows.</summary>
public sealed class StoreUnusedCreditsAlertScript : LevelSelectionAlert
{
    public override bool CheckCondition() => base.CheckCondition()
        && Game.GetCurrentSavegame().GetSavegamePowers().GetPowers()
            .Exists(static power => power.powerKey is { } key && Game.GetStoreManager().CanBuyItem(key));
}
