namespace Quellmarch.Battlefield;

/// <summary>A structure that increases its owner's capacity for energy as long as it exists.</summary>
public abstract class EnergyStore : Component
{
    [NotAuthored] public TargetableBehaviour? targetable;

    public abstract float GetEnergyIncrement();

    /// <summary>Called when the owner's capacity has been increased. In a rich location, the structure can start at a higher level.</summary>
    public virtual void GrowToItsPlace() { }
}
