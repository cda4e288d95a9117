using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>The harvesters in one finger of the hand, and what guards them.</summary>
public sealed class GuardedHarvest
{
    public HarvestersScript harvesters = null!;

    /// <summary>The portal beside the harvesters' road.</summary>
    public Spawner portal = null!;

    /// <summary>A gift that appears behind the house if all of them have come home.</summary>
    public SceneObject? thanks;
}
