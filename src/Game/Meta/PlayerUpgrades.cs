namespace Quellmarch.Meta;

/// <summary>The upgrade levels that the player has bought.</summary>
public interface PlayerUpgrades
{
    /// <summary>0 for an upgrade never bought.</summary>
    int GetUpgradeLevel(string name);
}
