namespace Quellmarch.Menus;

/// <summary>A power for sale, as a card that the player can buy more of and take into battles.</summary>
public sealed class PowerCard(StoreController storeController, PowerStoreConfiguration powerConfiguration, PowerCardView view)
{
    /// <summary>How many of it the player owns.</summary>
    public int count;

    public PowerStoreConfiguration powerConfiguration = powerConfiguration;

    public PowerCardView View => view;

    public bool CanBuy() => storeController.CanBuyPower(this);
}
