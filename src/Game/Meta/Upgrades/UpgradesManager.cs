namespace Quellmarch.Meta;

/// <summary>
/// The tree of upgrades that the player buys with techpoints. What they change in a battle, the stage reads from the same settings.
/// Nothing here saves: whoever sells does.
/// </summary>
public interface UpgradesManager
{
    Dictionary<string, UpgradeInfo> GetUpgrades();

    /// <summary>By column, and none before those that it depends on.</summary>
    List<UpgradeInfo> GetUpgradesSortedByDependencies();

    /// <summary>Leaving aside what it costs.</summary>
    bool CanLevelUp(UpgradeInfo upgrade);

    /// <summary>Buys a level; false when it can't be had or paid.</summary>
    bool LevelUp(UpgradeInfo upgrade);

    bool IsUpgradeLocked(UpgradeInfo upgrade);
    bool IsUpgradeLockedForStage(UpgradeInfo upgrade);

    /// <summary>None of those that it depends on is bought. What is bought itself is never locked by them.</summary>
    bool AreUpgradeDependenciesLocked(UpgradeInfo upgrade);

    /// <summary>Takes all back and refunds them.</summary>
    void ResetUpgrades();

    /// <summary>Reads the levels from the savegame again.</summary>
    void RefreshUpgrades();

    bool CanBuySomeUpgrade();
    bool IsAnyUpgradeBought();
}
