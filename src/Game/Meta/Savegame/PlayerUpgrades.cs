namespace Quellmarch.Meta;

/// <summary>The upgrade levels that the player has bought.</summary>
public interface PlayerUpgrades
{
    /// <summary>0 if the upgrade was never bought.</summary>
    int GetUpgradeLevel(string name);
    void SetUpgradeLevel(string name, int level);
    PlayerUpgradesData GetUpgradesData();

    /// <summary>Changes to the copy don't affect the savegame.</summary>
    PlayerUpgrades GetCopy();
}

public sealed class PlayerUpgradesImpl(PlayerUpgradesData upgradesData) : PlayerUpgrades
{
    public int GetUpgradeLevel(string name) => upgradesData.upgrades.TryGetValue(name, out var upgrade) ? upgrade.level : 0;

    public void SetUpgradeLevel(string name, int level)
    {
        if (!upgradesData.upgrades.TryGetValue(name, out var upgrade)) upgradesData.upgrades[name] = upgrade = new PlayerUpgradeData();
        upgrade.level = level;
    }

    public PlayerUpgradesData GetUpgradesData() => upgradesData;

    public PlayerUpgrades GetCopy()
    {
        var copy = new PlayerUpgradesImpl(new PlayerUpgradesData());
        foreach (var (name, upgrade) in upgradesData.upgrades) copy.SetUpgradeLevel(name, upgrade.level);
        return copy;
    }
}
