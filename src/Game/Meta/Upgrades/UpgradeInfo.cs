namespace Quellmarch.Meta;

/// <summary>An upgrade from the player's point of view: its bought level and the price of the next one.</summary>
public sealed class UpgradeInfo
{
    public int level;
    /// <summary>The name in the settings, the savegame and the texts.</summary>
    public string key = "";
    /// <summary>In the player's language.</summary>
    public string name = "";
    public int maxLevel;
    /// <summary>The price of the next level in techpoints. For a fully bought upgrade, the price of its last level.</summary>
    public int cost;
    public int baseCost;
    /// <summary>At least one of them has to be bought first.</summary>
    public List<string>? dependencies;
    /// <summary>
    /// The lines from here to other upgrades, named after both positions in the tree: "12_23" goes from column 1, row 2 to column 2,
    /// row 3.
    /// </summary>
    public List<string>? dependants;
    public int column, row;
    /// <summary>The campaign stage that has to be completed first; 0 if it is available from the start.</summary>
    public int unlockStage;
    /// <summary>The factor for the base cost at each level.</summary>
    public List<float>? costMultiplier;
}
