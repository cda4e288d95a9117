namespace Quellmarch.Menus;

/// <summary>The slots for powers that are taken into battle.</summary>
public interface IStoreEquipment : IEngineObject
{
    /// <summary>Highlights the slots to which a card can be moved.</summary>
    void HighlightEquipment();
    void UnHighlightEquipment();
}
