namespace Quellmarch.Menus;

/// <summary>A power for sale, displayed as a card. The player can buy more of it and take it into battle.</summary>
public sealed class PowerCard(StoreController storeController, PowerStoreConfiguration powerConfiguration, PowerCardView view)
{
    /// <summary>How many of it the player owns.</summary>
    public int count;

    public PowerStoreConfiguration powerConfiguration = powerConfiguration;

    public PowerCardView View => view;

    public bool CanBuy() => storeController.CanBuyPower(this);
}
