namespace Quellmarch.Menus;

/// <summary>Buys powers, and stores in the savegame which one is in each slot.</summary>
public interface StoreController : IEngineObject
{
    void Equip(int slotIndex, PowerCard card);
    void Unequip(int slotIndex);
    void Close();

    /// <summary>Also true for a power that is no longer for sale.</summary>
    bool IsEquipped(int slotIndex);
    PowerCard? GetEquippedPowerCard(int slotIndex);
    PowerCard? GetPowerCard(string powerKey);
    List<PowerCard> GetPowers();
    void BuyPower(PowerCard card);
    bool CanBuyPower(PowerCard card);
}
