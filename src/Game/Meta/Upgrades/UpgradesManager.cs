namespace Quellmarch.Meta;

/// <summary>
/// The tree of upgrades that the player buys with techpoints. Stages read the effects from the same settings. Nothing here saves; the
/// caller has to.
/// </summary>
public interface UpgradesManager
{
    Dictionary<string, UpgradeInfo> GetUpgrades();

    /// <summary>Sorted by column, with every upgrade after those that it depends on.</summary>
    List<UpgradeInfo> GetUpgradesSortedByDependencies();

    /// <summary>Ignores the price.</summary>
    bool CanLevelUp(UpgradeInfo upgrade);

    /// <summary>Buys a level. Returns false if it isn't available or is too expensive.</summary>
    bool LevelUp(UpgradeInfo upgrade);

    bool IsUpgradeLocked(UpgradeInfo upgrade);
    bool IsUpgradeLockedForStage(UpgradeInfo upgrade);

    /// <summary>Whether none of the upgrades that it depends on is bought. An upgrade that is already bought is never locked by them.</summary>
    bool AreUpgradeDependenciesLocked(UpgradeInfo upgrade);

    /// <summary>Resets all upgrades and refunds them.</summary>
    void ResetUpgrades();

    /// <summary>Reads the levels from the savegame again.</summary>
    void RefreshUpgrades();

    bool CanBuySomeUpgrade();
    bool IsAnyUpgradeBought();
}
