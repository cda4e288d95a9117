namespace Quellmarch.Battlefield;

/// <summary>Reverses the order of a different comparer.</summary>
public sealed class TargetComparerInverter(TargetSearcherComparer comparer) : TargetSearcherComparer
{
    public int Compare(TargetableBehaviour? x, TargetableBehaviour? y) => -comparer.Compare(x, y);
}
