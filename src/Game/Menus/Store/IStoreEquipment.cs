using Quellmarch.Engine;

namespace Quellmarch.Menus;

/// <summary>The slots for powers that go into battles.</summary>
public interface IStoreEquipment : IEngineObject
{
    /// <summary>Shows where a card can go.</summary>
    void HighlightEquipment();
    void UnHighlightEquipment();
}
