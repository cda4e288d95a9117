using Quellmarch.Engine;

namespace Quellmarch.Structures;

/// <summary>A place for a tower, as the menu sees it that offers them.</summary>
public interface TowersHolder : IEngineObject
{
    /// <summary>Not in this stage.</summary>
    bool IsLocked(TowerType towerType);

    /// <summary>Too dear at present.</summary>
    bool IsDisabled(TowerType towerType);
    int GetPrice(TowerType towerType);
    void Build(TowerType towerType);
}
