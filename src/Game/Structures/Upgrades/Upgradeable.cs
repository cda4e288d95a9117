using Quellmarch.Engine;

namespace Quellmarch.Structures;

/// <summary>Something that is raised to higher levels for energy, as the menu sees it that sells them.</summary>
public interface Upgradeable : IEngineObject
{
    void Upgrade();
    int GetLevel();
    int GetMaxLevels();

    /// <summary>There is another level, and the player can pay for it.</summary>
    bool CanBeUpgraded();

    /// <summary>Not in this stage.</summary>
    bool IsLocked();
    int GetPrice();

    /// <summary>What the next level brings, under the names that its text uses.</summary>
    Dictionary<string, string> GetTooltipData();
}
