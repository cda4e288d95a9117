namespace Quellmarch.Meta;

/// <summary>Sells powers for use in battle. What is for sale are the configuration's offers of the category "powers".</summary>
public interface StoreManager
{
    /// <summary>After the configuration's offers have changed.</summary>
    void ReloadPowers();

    /// <summary>An error for what isn't for sale.</summary>
    Cost GetItemCost(string offerIdentifier);

    /// <summary>Nothing happens when it isn't for sale or can't be paid. Doesn't save.</summary>
    void BuyItem(string offerIdentifier);

    bool CanBuyItem(string offerIdentifier);
    List<string> GetAvailablePowers();
    bool ExistsItem(string identifier);
}
