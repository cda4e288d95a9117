namespace Quellmarch.Battlefield;

/// <summary>Uses several comparers: the first one with a preference decides.</summary>
public sealed class TargetComparerSequence(List<TargetSearcherComparer> comparers) : TargetSearcherComparer
{
    private readonly TargetSearcherComparer[] comparers = [.. comparers];

    public int Compare(TargetableBehaviour? x, TargetableBehaviour? y)
    {
        foreach (var comparer in comparers)
            if (comparer.Compare(x, y) is var order and not 0) return order;
        return 0;
    }
}
