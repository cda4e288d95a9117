using Quellmarch.Settings;

namespace Quellmarch.Meta;

public sealed class UpgradesManagerImpl : UpgradesManager
{
    private readonly Dictionary<string, UpgradeInfo> upgrades = [];
    private readonly GameManager gameManager;
    private readonly float costIncrement;
    private PlayerUpgrades? known; // the levels in the list come from these

    public UpgradesManagerImpl(GameManager gameManager)
        : this(gameManager, UpgradeDefinition.LoadUpgradesFromJson(UpgradeDefinition.File),
            ConfigurationFactory.createConfigurationFromJSON(UpgradeDefinition.File).GetConfiguration("general").GetFloat("costIncrement")) { }

    /// <param name="costIncrement">How much more each level refunds than the one before when everything is reset.</param>
    public UpgradesManagerImpl(GameManager gameManager, List<UpgradeDefinition> definitions, float costIncrement)
    {
        this.gameManager = gameManager;
        this.costIncrement = costIncrement;
        LoadUpgrades(definitions);
    }

    public Dictionary<string, UpgradeInfo> Upgrades => upgrades;

    private PlayerUpgrades Bought => gameManager.GetCurrentSavegame().GetPlayerUpgrades();

    public Dictionary<string, UpgradeInfo> GetUpgrades() => upgrades;

    public List<UpgradeInfo> GetUpgradesSortedByDependencies()
    {
        var sorted = new List<UpgradeInfo>();
        var seen = new HashSet<UpgradeInfo>();
        foreach (var upgrade in upgrades.Values.OrderBy(upgrade => upgrade.column)) Add(upgrade);
        return sorted;

        void Add(UpgradeInfo upgrade)
        {
            if (!seen.Add(upgrade)) return;
            foreach (var dependency in upgrade.dependencies ?? []) Add(upgrades[dependency]);
            sorted.Add(upgrade);
        }
    }

    public bool CanLevelUp(UpgradeInfo upgrade) => upgrade.level < upgrade.maxLevel && !IsUpgradeLocked(upgrade);

    public bool LevelUp(UpgradeInfo upgrade)
    {
        var cost = GetUpgradeLevelUpCost(upgrade);
        if (!CanLevelUp(upgrade) || gameManager.GetCurrency().GetTechpoints() < cost) return false;
        gameManager.GetCurrency().AddTechpoints(-cost, gained: true);
        SetLevel(upgrade, upgrade.level + 1);
        gameManager.GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_BUY_UPGRADE)?.IncrementProgress(1);
        CountOwned();
        return true;
    }

    public bool IsUpgradeLocked(UpgradeInfo upgrade) => IsUpgradeLockedForStage(upgrade) || AreUpgradeDependenciesLocked(upgrade);

    public bool IsUpgradeLockedForStage(UpgradeInfo upgrade) =>
        upgrade.unlockStage > 0 && gameManager.GetStagesManager().GetLastCompletedStageNumber() < upgrade.unlockStage;

    public bool AreUpgradeDependenciesLocked(UpgradeInfo upgrade) =>
        upgrade is { level: 0, dependencies.Count: > 0 } && !upgrade.dependencies.Exists(key => upgrades[key].level > 0);

    public void ResetUpgrades()
    {
        var refund = 0;
        foreach (var upgrade in upgrades.Values)
        {
            refund += GetTotalUpgradeLevelCost(upgrade);
            SetLevel(upgrade, 0);
        }
        CountOwned();
        gameManager.GetCurrency().AddTechpoints(refund, gained: false);
    }

    public void RefreshUpgrades()
    {
        known = Bought;
        foreach (var upgrade in upgrades.Values)
        {
            try
            {
                upgrade.name = Localization.GetLocalizedString($"UPGRADE_NAME_{upgrade.key}") is { Length: > 0 } name ? name : upgrade.key;
                upgrade.level = Math.Clamp(Bought.GetUpgradeLevel(upgrade.key), 0, upgrade.maxLevel);
                upgrade.cost = GetUpgradeLevelUpCost(upgrade);
            }
            catch (Exception e)
            {
                throw new InvalidOperationException($"Failed to configure upgrade {upgrade.key}", e);
            }
        }
    }

    public bool CanBuySomeUpgrade()
    {
        if (known != Bought) RefreshUpgrades(); // the player has started over or uses a different savegame
        return upgrades.Values.Any(upgrade => CanLevelUp(upgrade) && upgrade.cost <= gameManager.GetCurrency().GetTechpoints());
    }

    public bool IsAnyUpgradeBought() => upgrades.Values.Any(upgrade => upgrade.level > 0);

    /// <summary>The price of the next level, or of the last one if all are bought.</summary>
    public int GetUpgradeLevelUpCost(UpgradeInfo upgrade)
    {
        var prices = upgrade.costMultiplier ?? [];
        return (int)MathF.Ceiling(prices[Math.Clamp(upgrade.level, 0, prices.Count - 1)] * upgrade.baseCost);
    }

    /// <summary>
    /// The refund for a reset. It has its own formula instead of using the prices; the content check makes sure that it never exceeds
    /// them.
    /// </summary>
    public int GetTotalUpgradeLevelCost(UpgradeInfo upgrade)
    {
        var total = 0;
        for (var level = 0; level < upgrade.level; level++) total += 10 * (int)MathF.Ceiling(MathF.Pow(costIncrement, level) * upgrade.baseCost / 10);
        return total;
    }

    /// <summary>The player sees in the list of achievements how many he owns.</summary>
    private void CountOwned() => gameManager.GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_BUY_42_UPGRADES)
        ?.SetProgress(upgrades.Values.Count(static upgrade => upgrade.level > 0));

    private void LoadUpgrades(List<UpgradeDefinition> definitions)
    {
        foreach (var definition in definitions)
            upgrades.Add(definition.name, new UpgradeInfo
            {
                key = definition.name,
                maxLevel = definition.maxLevel,
                baseCost = definition.baseCost,
                dependencies = definition.dependencies?.ToList(),
                column = definition.treePosition[0],
                row = definition.treePosition[1],
                unlockStage = definition.unlockStage,
                costMultiplier = definition.costMultiplier?.ToList(),
            });
        foreach (var key in upgrades.Keys) GenerateDependantNames(key);
        RefreshUpgrades();
    }

    private void GenerateDependantNames(string key)
    {
        var upgrade = upgrades[key];
        foreach (var dependency in upgrade.dependencies ?? [])
        {
            var from = upgrades[dependency];
            (from.dependants ??= []).Add($"{from.column}{from.row}_{upgrade.column}{upgrade.row}");
        }
    }

    private void SetLevel(UpgradeInfo upgrade, int level)
    {
        upgrade.level = level;
        upgrade.cost = GetUpgradeLevelUpCost(upgrade);
        Bought.SetUpgradeLevel(upgrade.key, level);
    }
}
