namespace Quellmarch.Battlefield;

/// <summary>Puts first what another comparer puts last.</summary>
public class TargetComparerInverter(TargetSearcherComparer comparer) : TargetSearcherComparer
{
    public int Compare(TargetableBehaviour? x, TargetableBehaviour? y) => -comparer.Compare(x, y);
}
