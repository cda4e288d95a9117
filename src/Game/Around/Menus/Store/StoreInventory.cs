namespace Quellmarch.Menus;

/// <summary>All cards that aren't taken into battle.</summary>
public interface StoreInventory : IEngineObject
{
    void CreateSlots(int count);

    /// <summary>Puts a dragged card back where it was, and any other card between the cheaper and the more expensive ones.</summary>
    /// <param name="animateOnTop">Moves the card in front of the others.</param>
    void Insert(PowerCard card, bool animateOnTop);

    /// <summary>Reserves the card's place while it is dragged.</summary>
    void RemoveTemporarily(PowerCard card);
    void Remove(PowerCard card);
    PowerCard? GetFirstInventoryPowerCard();
}
