namespace Quellmarch.Menus;

/// <summary>The services that cards and slots need from their store.</summary>
public interface IStore : IEngineObject
{
    void AddToEquipment(PowerCard card, int slotIndex);
    void AddToInventory(PowerCard card);

    /// <summary>Does nothing while a card is dragged.</summary>
    void ShowPowerDetails(PowerCard card);

    /// <summary>Takes the card out of the inventory, where its place stays free.</summary>
    PowerCardDragObject GetInventoryDragObject(PowerCard card);

    PowerCardDragObject GetSlotDragObject(PowerCard card);
    void DropPowerCardFromSlots(PowerCard card, PowerSlot origin);
    void DropPowerCardFromInventory(PowerCard card);

    /// <summary>Null when the drag has ended.</summary>
    void SetDragging(PowerCardDragObject? dragged);
    bool IsDragging();
    PowerCardDragObject? GetDraggingObject();
    IStoreEquipment GetStoreEquipment();
}
