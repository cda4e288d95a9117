namespace Quellmarch.Battlefield;

/// <summary>The small ones first.</summary>
public class TargetComparerByUnitSize : TargetSearcherComparer
{
    public int Compare(TargetableBehaviour? x, TargetableBehaviour? y) => Math.Sign(UnitSizeUtils.Compare(x!.unitSize, y!.unitSize));
}
