namespace Quellmarch.Structures;

/// <summary>Something with levels that cost energy, as seen by the menu that sells them.</summary>
public interface Upgradeable : IEngineObject
{
    void Upgrade();
    int GetLevel();
    int GetMaxLevels();

    /// <summary>Whether there is another level and the player can afford it.</summary>
    bool CanBeUpgraded();

    /// <summary>Whether it isn't available in this stage.</summary>
    bool IsLocked();
    int GetPrice();

    /// <summary>The numbers of the next level, with the names used in its text.</summary>
    Dictionary<string, string> GetTooltipData();
}
