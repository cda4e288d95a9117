namespace Quellmarch.Meta;

/// <summary>An upgrade as the player meets it: how far he has bought it, and what the next level costs.</summary>
public sealed class UpgradeInfo
{
    public int level;
    /// <summary>Its name in the settings, the savegame and the texts.</summary>
    public string key = "";
    /// <summary>In the player's language.</summary>
    public string name = "";
    public int maxLevel;
    /// <summary>Techpoints for the next level; of a fully bought one, for its last.</summary>
    public int cost;
    public int baseCost;
    /// <summary>One of them must be bought before.</summary>
    public List<string>? dependencies;
    /// <summary>The lines that lead from here to others, named after both places in the tree: "12_23" from column 1, row 2 to column 2, row 3.</summary>
    public List<string>? dependants;
    public int column, row;
    /// <summary>Can be bought once this stage of the campaign is completed; 0 for at once.</summary>
    public int unlockStage;
    /// <summary>Of the base cost, for each level.</summary>
    public List<float>? costMultiplier;
}
