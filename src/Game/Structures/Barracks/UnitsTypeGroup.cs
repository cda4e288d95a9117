using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Structures;

/// <summary>Units of one kind that a barracks keeps on the field.</summary>
public sealed class UnitsTypeGroup
{
    public Template unitTemplate = null!;

    /// <summary>So many shall there be.</summary>
    public int totalUnits;

    [NotAuthored] public readonly PoolableGameObjectReferenceList units = new();

    internal bool IsFull()
    {
        units.RemoveUnreferenced();
        return units.Count >= totalUnits;
    }
}
