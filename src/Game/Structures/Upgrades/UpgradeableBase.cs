using Quellmarch.Army;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Settings;
using Quellmarch.Squads;

namespace Quellmarch.Structures;

/// <summary>Sells its levels to the main player. Lists of numbers by level may be short: the last one serves all that follow.</summary>
public abstract class UpgradeableBase : Component, Upgradeable, Poolable, IConfigurationReceiver
{
    protected readonly Dictionary<string, string> tooltipData = [];

    private float[] energyCosts = [];
    private int currentLevel, maxLevels;

    protected PlayerControllerBase? Player { get; private set; }

    /// <summary>By which a stage forbids it.</summary>
    protected abstract string UserAction { get; }

    public int GetLevel() => currentLevel;

    public int GetMaxLevels() => maxLevels;

    public int GetPrice() => (int)MathF.Round(AtLevel(energyCosts, currentLevel));

    /// <summary>What was paid for all its levels.</summary>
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

    /// <summary>It has its new level.</summary>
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
