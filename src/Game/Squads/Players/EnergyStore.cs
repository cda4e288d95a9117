using Quellmarch.Battlefield;
using Quellmarch.Engine;

namespace Quellmarch.Squads;

/// <summary>A structure that gives its owner room for energy as long as it stands.</summary>
public abstract class EnergyStore : Component
{
    [NotAuthored] public TargetableBehaviour? targetable;

    public abstract float GetEnergyIncrement();

    /// <summary>Its owner has made room for its energy. On a rich place it may begin with higher levels.</summary>
    public virtual void GrowToItsPlace() { }
}
