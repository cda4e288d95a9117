namespace Quellmarch.Meta;

/// <summary>The numbers are stored.</summary>
public enum CurrencyType
{
    Credits = 1,
    Techpoints = 2,
    Ads = 3,
}

/// <summary>A price in one or more currencies. The types and the amounts have the same order.</summary>
public sealed class Cost
{
    public CurrencyType[] currencyType = [];
    public int[] cost = [];
}

/// <summary>Takes and pays amounts in any currency.</summary>
public interface CurrencyProvider
{
    void Consume(CurrencyType type, int amount);
    void AddCurrencyValue(CurrencyType type, int amount);
}

/// <summary>
/// The player's wallet: techpoints for upgrades, credits for powers. It always uses the current savegame, and doesn't save. It
/// doesn't check whether there is enough; call <see cref="CanBuy(Cost)"/> first.
/// </summary>
public sealed class Currency(ISavegamesManager savegames) : CurrencyProvider
{
    public Event<Currency, int> EventTechpointsCollected { get; } = new();
    public Event<Currency, int> EventCreditsCollected { get; } = new();

    private SavegameCurrency Wallet => savegames.GetCurrentSavegame().GetSavegameCurrency();

    /// <summary>Only gains count for achievements; refunds don't.</summary>
    public void AddTechpoints(int amount, bool gained)
    {
        Wallet.techpoints += amount;
        if (!gained || amount < 0) return;
        Wallet.techpointsCollected += amount;
        EventTechpointsCollected.Raise(this, amount);
    }

    public void SetTechpoints(int value) => Wallet.techpoints = value;

    public int GetTechpoints() => Wallet.techpoints;

    public void AddCredits(int amount)
    {
        Wallet.credits += amount;
        Wallet.creditsCollected += amount;
        EventCreditsCollected.Raise(this, amount);
    }

    public int GetCurrencyValue(CurrencyType type) => type switch
    {
        CurrencyType.Techpoints => Wallet.techpoints,
        CurrencyType.Credits => Wallet.credits,
        _ => 0,
    };

    public void AddCurrencyValue(CurrencyType type, int amount)
    {
        if (type == CurrencyType.Techpoints) AddTechpoints(amount, gained: true);
        else if (type == CurrencyType.Credits) AddCredits(amount);
    }

    public void Consume(CurrencyType type, int amount)
    {
        if (type == CurrencyType.Techpoints) Wallet.techpoints -= amount;
        else if (type == CurrencyType.Credits) Wallet.credits -= amount;
    }

    public void Consume(Cost cost)
    {
        foreach (var (type, amount) in cost.currencyType.Zip(cost.cost)) Consume(type, amount);
    }

    public bool CanBuy(CurrencyType type, int amount) => IsHeld(type) && GetCurrencyValue(type) >= amount;

    /// <summary>Whether the player can pay the whole price. False if it contains no in-game currency.</summary>
    public bool CanBuy(Cost cost)
    {
        var prices = cost.currencyType.Zip(cost.cost).Where(price => IsHeld(price.First)).GroupBy(price => price.First, price => price.Second).ToList();
        return prices.Count > 0 && prices.All(price => GetCurrencyValue(price.Key) >= price.Sum());
    }

    public void SetTechpointsCollected(int total) => Wallet.techpointsCollected = total;

    public int GetTechpointsCollected() => Wallet.techpointsCollected;

    public void SetCreditsCollected(int total) => Wallet.creditsCollected = total;

    public int GetCreditsCollected() => Wallet.creditsCollected;

    private static bool IsHeld(CurrencyType type) => type is CurrencyType.Credits or CurrencyType.Techpoints;
}
