namespace Quellmarch.Menus;

/// <summary>All cards that aren't taken into battle, the cheapest first.</summary>
public interface StoreInventory : IEngineObject
{
    void CreateSlots(int count);

    /// <summary>Puts the card in the place reserved for it, or else in the order of the prices.</summary>
    /// <param name="animateOnTop">Moves the card in front of the others.</param>
    void Insert(PowerCard card, bool animateOnTop);

    /// <summary>Reserves the card's place while it is dragged.</summary>
    void RemoveTemporarily(PowerCard card);
    void Remove(PowerCard card);
    PowerCard? GetFirstInventoryPowerCard();
}
