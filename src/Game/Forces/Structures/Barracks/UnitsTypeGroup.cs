namespace Quellmarch.Structures;

/// <summary>Units of one type that a barracks keeps on the battlefield.</summary>
public sealed class UnitsTypeGroup
{
    public Template unitTemplate = null!;

    /// <summary>The desired number of units.</summary>
    public int totalUnits;

    [NotAuthored] public readonly PoolableGameObjectReferenceList units = new();

    internal bool IsFull()
    {
        units.RemoveUnreferenced();
        return units.Count >= totalUnits;
    }
}
