using Quellmarch.Engine;

namespace Quellmarch.Menus;

/// <summary>What cards and slots ask of the store around them.</summary>
public interface IStore : IEngineObject
{
    void AddToEquipment(PowerCard card, int slotIndex);
    void AddToInventory(PowerCard card);

    /// <summary>Not while a card is dragged.</summary>
    void ShowPowerDetails(PowerCard card);

    /// <summary>Takes the card out of the inventory, which keeps its place free.</summary>
    PowerCardDragObject GetInventoryDragObject(PowerCard card);

    PowerCardDragObject GetSlotDragObject(PowerCard card);
    void DropPowerCardFromSlots(PowerCard card, PowerSlot origin);
    void DropPowerCardFromInventory(PowerCard card);

    /// <summary>Null when nothing is dragged any more.</summary>
    void SetDragging(PowerCardDragObject? dragged);
    bool IsDragging();
    PowerCardDragObject? GetDraggingObject();
    IStoreEquipment GetStoreEquipment();
}
