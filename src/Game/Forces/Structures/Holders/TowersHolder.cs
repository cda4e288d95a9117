namespace Quellmarch.Structures;

/// <summary>A place for a tower as seen by the menu that offers towers.</summary>
public interface TowersHolder : IEngineObject
{
    /// <summary>Whether the tower isn't available in this stage.</summary>
    bool IsLocked(TowerType towerType);

    /// <summary>Whether the tower is currently too expensive.</summary>
    bool IsDisabled(TowerType towerType);
    int GetPrice(TowerType towerType);
    void Build(TowerType towerType);
}
