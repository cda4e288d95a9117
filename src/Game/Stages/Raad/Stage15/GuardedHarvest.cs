using Quellmarch.Engine;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>What waits in one finger of the hand.</summary>
public sealed class GuardedHarvest
{
    public HarvestersScript harvesters = null!;

    /// <summary>Beside their road.</summary>
    public Spawner portal = null!;

    /// <summary>Lies behind the house when all of them have come home.</summary>
    public SceneObject? thanks;
}
