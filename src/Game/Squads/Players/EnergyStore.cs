using Quellmarch.Battlefield;
using Quellmarch.Engine;

namespace Quellmarch.Squads;

/// <summary>A structure that gives its owner room for energy as long as it stands.</summary>
public abstract class EnergyStore : Component
{
    [NotAuthored] public TargetableBehaviour? targetable;

    public abstract float GetEnergyIncrement();
}
