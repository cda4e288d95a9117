using Quellmarch.Engine;

namespace Quellmarch.Menus;

/// <summary>All cards that don't go into battles, the cheapest first.</summary>
public interface StoreInventory : IEngineObject
{
    void CreateSlots(int count);

    /// <summary>Into the place that was kept for a dragged card; otherwise where its price belongs.</summary>
    /// <param name="animateOnTop">It travels over the other cards.</param>
    void Insert(PowerCard card, bool animateOnTop);

    /// <summary>Keeps its place while it is dragged.</summary>
    void RemoveTemporarily(PowerCard card);
    void Remove(PowerCard card);
    PowerCard? GetFirstInventoryPowerCard();
}
