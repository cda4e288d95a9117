/*
 * Holds the owned powers in a list and the equipped ones as keys in an array of slots, where null
 * is an empty slot. Only the key links the two, and equipping doesn't check whether the power is
 * owned.
 */
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>Three slots for powers, and ten accumulators at the beginning.</summary>
internal sealed class SavegamePowersMock : SavegamePowers
{
    private readonly string?[] selectedPowers = new string?[SavegamePowersData.SlotsCount];
    private readonly List<Power> powers = [new() { powerKey = "power_accumulator", count = 10 }];

    public bool IsPowerEquipped(string powerKey) => selectedPowers.Contains(powerKey);

    /// <summary>
    /// Check IsPowerEquipped first, since a missing key throws. If a key is in two slots, the lower
    /// one is returned.
    /// </summary>
    public int GetPowerEquipmentSlot(string powerKey) => Array.IndexOf(selectedPowers, powerKey) is >= 0 and var slot
        ? slot : throw new ArgumentOutOfRangeException(nameof(powerKey), $"Savegame is not equipped with {powerKey}");

    public void SetSelectedPower(string powerKey, int slotIndex) => selectedPowers[slotIndex] = powerKey;

    public void UnselectPower(int slotIndex) => selectedPowers[slotIndex] = null;

    /// <summary>
    /// Keeps the positions: if only the second of three slots is filled, the result is null, the
    /// power, null.
    /// </summary>
    public List<Power?> GetSelectedPowers() => [.. selectedPowers.Select(key => key == null ? null : GetPower(key))];

    public List<Power> GetPowers() => powers;

    public Power GetPower(string powerKey)
    {
        if (powers.Find(power => power.powerKey == powerKey) is { } known) return known;
        // A lookup of an unknown key adds an entry that stays, so GetPowers grows too.
        powers.Add(new Power { powerKey = powerKey });
        return powers[^1];
    }

    public void SpendPower(string powerKey) => throw new NotImplementedException();

    public SavegamePowersData GetSavegamesPowerData() => throw new NotImplementedException();

    public void SetSavegamesPowerData(SavegamePowersData data) => throw new NotImplementedException();
}
