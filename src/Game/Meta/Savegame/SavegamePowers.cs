namespace Quellmarch.Meta;

/// <summary>The powers that the player owns, and those selected for stages.</summary>
public interface SavegamePowers
{
    bool IsPowerEquipped(string powerKey);
    int GetPowerEquipmentSlot(string powerKey);

    /// <summary>If the power is also in a different slot, it stays there.</summary>
    void SetSelectedPower(string powerKey, int slotIndex);
    void UnselectPower(int slotIndex);

    /// <summary>One entry for each slot; null if it is empty.</summary>
    List<Power?> GetSelectedPowers();
    List<Power> GetPowers();

    /// <summary>If there is no record yet, creates one with a stock of 0.</summary>
    Power GetPower(string powerKey);

    /// <summary>The caller has to check that there is one left.</summary>
    void SpendPower(string powerKey);
    SavegamePowersData GetSavegamesPowerData();
    void SetSavegamesPowerData(SavegamePowersData data);
}

public sealed class SavegamePowersImpl(SavegamePowersData powersData) : SavegamePowers
{
    private SavegamePowersData powersData = powersData;

    public bool IsPowerEquipped(string powerKey) => powersData.selectedPowers.Contains(powerKey);

    public int GetPowerEquipmentSlot(string powerKey) =>
        powersData.selectedPowers.IndexOf(powerKey) is >= 0 and var slot
            ? slot
            : throw new ArgumentOutOfRangeException(nameof(powerKey), $"Savegame is not equipped with {powerKey}");

    public void SetSelectedPower(string powerKey, int slotIndex)
    {
        MakeSlot(slotIndex);
        GetPower(powerKey);
        powersData.selectedPowers[slotIndex] = powerKey;
    }

    public void UnselectPower(int slotIndex)
    {
        MakeSlot(slotIndex);
        powersData.selectedPowers[slotIndex] = null;
    }

    public List<Power?> GetSelectedPowers() => [.. powersData.selectedPowers.Select(key => key == null ? null : FindPower(key))];

    public List<string?> GetSelectedPowerKeys() => powersData.selectedPowers;

    public List<Power> GetPowers() => powersData.powers;

    public Power GetPower(string powerKey)
    {
        if (FindPower(powerKey) is { } known) return known;
        var power = new Power { powerKey = powerKey };
        powersData.powers.Add(power);
        return power;
    }

    public void SpendPower(string powerKey)
    {
        foreach (var power in powersData.powers)
            if (power.powerKey == powerKey) power.count--;
    }

    public SavegamePowersData GetSavegamesPowerData() => powersData;

    public void SetSavegamesPowerData(SavegamePowersData data) => powersData = data;

    private Power? FindPower(string powerKey) => powersData.powers.Find(power => power.powerKey == powerKey);

    private void MakeSlot(int index)
    {
        while (powersData.selectedPowers.Count <= index) powersData.selectedPowers.Add(null);
    }
}
