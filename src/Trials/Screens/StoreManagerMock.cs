/*
 * Answers the store from a fixed price table, and keeps credits and powers in the given
 * SavegameMock, so that a purchase shows up there at once.
 */
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>Sells the powers at its own prices.</summary>
internal sealed class StoreManagerMock(SavegameMock savegame) : StoreManager
{
    /// <summary>
    /// Each key is both the offer's identifier and the power's key, which BuyItem relies on.
    /// </summary>
    private readonly Dictionary<string, Cost> costs = new()
    {
        ["power_accumulator"] = Credits(100),
        ["power_replicant_mines"] = Credits(200),
        ["power_mortarbros"] = Credits(300),
        ["power_vozovadu_surge"] = Credits(400),
        ["power_orbital_strike"] = Credits(500),
        ["power_proximity_bollard"] = Credits(600),
        ["power_titandoom"] = Credits(50),
        ["power_frostbite_bomb"] = Credits(50),
    };

    public int CurrentCredits
    {
        get => savegame.GetSavegameCurrency().credits;
        set => savegame.GetSavegameCurrency().credits = value;
    }

    public void ReloadPowers() { }

    /// <summary>
    /// Throws for an unknown identifier; ExistsItem tells beforehand.
    /// </summary>
    public Cost GetItemCost(string offerIdentifier) => costs[offerIdentifier];

    public void BuyItem(string offerIdentifier)
    {
        // Doesn't ask CanBuyItem, which is up to the caller. With 30 credits and a price of 100, 0
        // remain and the power is still added.
        CurrentCredits = Math.Max(0, CurrentCredits - costs[offerIdentifier].cost[0]);
        savegame.GetSavegamePowers().GetPower(offerIdentifier).count++;
    }

    public bool CanBuyItem(string offerIdentifier) => CurrentCredits >= costs[offerIdentifier].cost[0];

    public List<string> GetAvailablePowers() => [.. costs.Keys];

    public bool ExistsItem(string identifier) => costs.ContainsKey(identifier);

    /// <summary>
    /// The two arrays belong together by index, and the price is read from cost[0].
    /// </summary>
    private static Cost Credits(int amount) => new() { currencyType = [CurrencyType.Credits], cost = [amount] };
}
