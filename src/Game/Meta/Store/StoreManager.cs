namespace Quellmarch.Meta;

/// <summary>Sells powers for use in battle. The powers for sale are the configuration's offers in the category "powers".</summary>
public interface StoreManager
{
    /// <summary>Has to be called after the configuration's offers have changed.</summary>
    void ReloadPowers();

    /// <summary>Fails if the item isn't for sale.</summary>
    Cost GetItemCost(string offerIdentifier);

    /// <summary>Does nothing if the item isn't for sale or is too expensive. Doesn't save.</summary>
    void BuyItem(string offerIdentifier);

    bool CanBuyItem(string offerIdentifier);
    List<string> GetAvailablePowers();
    bool ExistsItem(string identifier);
}
