using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Settings;

namespace Quellmarch.Structures;

/// <summary>
/// Sells its levels to the main player. If a list of numbers is shorter than the number of levels, its last element is used for the
/// rest.
/// </summary>
public abstract class UpgradeableBase : Component, Upgradeable, Poolable, IConfigurationReceiver
{
    protected readonly Dictionary<string, string> tooltipData = [];

    private float[] energyCosts = [];
    private int currentLevel, maxLevels;

    protected PlayerControllerBase? Player { get; private set; }

    /// <summary>The action with which a stage can forbid it.</summary>
    protected abstract string UserAction { get; }

    public int GetLevel() => currentLevel;

    public int GetMaxLevels() => maxLevels;

    public int GetPrice() => (int)MathF.Round(AtLevel(energyCosts, currentLevel));

    /// <summary>The total price of all its levels.</summary>
    public float GetPaid()
    {
        var paid = 0f;
        for (var level = 0; level < currentLevel; level++) paid += AtLevel(energyCosts, level);
        return paid;
    }

    public bool CanBeUpgraded() => currentLevel < maxLevels && Player != null && Player.HasEnergy(GetPrice());

    public bool IsLocked() => Player is ArmyPlayerController army && !army.IsUserActionEnabled(UserAction);

    public virtual Dictionary<string, string> GetTooltipData() => tooltipData;

    public void Upgrade()
    {
        if (currentLevel >= maxLevels) return;
        if (Player != null) Player.ConsumeEnergy(GetPrice(), spent: true);
        currentLevel++;
        OnUpgraded();
    }

    public virtual void OnSpawned() { }

    public virtual void OnPooled() => currentLevel = 0;

    public abstract void OnConfiguration(Configuration configuration);

    /// <summary>Called when it has reached a new level.</summary>
    protected abstract void OnUpgraded();

    protected override void OnCreate() => Player = UniqueGameObjects.GetMainPlayer();

    protected void ConfigureLevels(Configuration prices, int levels)
    {
        energyCosts = ReadLevels(prices, "costs");
        (currentLevel, maxLevels) = (0, levels);
    }

    protected static float[] ReadLevels(Configuration configuration, string key)
    {
        var values = new float[configuration.GetItemsCount<float>(key)];
        for (var i = 0; i < values.Length; i++) values[i] = configuration.GetFloatFromArray(key, i);
        return values;
    }

    protected static float AtLevel(float[] values, int level) => values.Length == 0 ? 0 : values[Math.Min(level, values.Length - 1)];
}
