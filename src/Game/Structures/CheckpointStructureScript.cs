using Quellmarch.Engine;

namespace Quellmarch.Structures;

/// <summary>What a player builds on a control point that is his.</summary>
public class CheckpointStructureScript : Component
{
    public List<TowerHolderScript> towerHolders = [];
}
