namespace Quellmarch.Battlefield;

/// <summary>The powers that a player can use in this battle, and how often each was used.</summary>
public sealed class PlayerPowers
{
    private readonly List<PowerData> powers = []; // there are only a few, and their order matters

    /// <summary>True for powers that were never enabled or disabled.</summary>
    public bool IsPowerEnabled(string? powerKey) => !string.IsNullOrEmpty(powerKey) && (Find(powerKey)?.enabled ?? true);

    public void SetPowerEnabled(string powerKey, bool enabled) => FindOrAdd(powerKey).enabled = enabled;

    public void OnPowerUsed(string powerKey) => FindOrAdd(powerKey).usageCount++;

    public List<PowerData> GetPowersUsageList() => [.. powers];

    private PowerData? Find(string powerKey) // called for every button in every frame
    {
        foreach (var power in powers)
            if (power.powerKey == powerKey) return power;
        return null;
    }

    private PowerData FindOrAdd(string powerKey)
    {
        if (Find(powerKey) is { } known) return known;
        var power = new PowerData { powerKey = powerKey };
        powers.Add(power);
        return power;
    }

    public sealed class PowerData
    {
        public string powerKey = "";
        public bool enabled = true;
        public int usageCount;
    }
}
