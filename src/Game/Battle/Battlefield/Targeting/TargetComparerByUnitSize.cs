namespace Quellmarch.Battlefield;

/// <summary>Small targets come first.</summary>
public sealed class TargetComparerByUnitSize : TargetSearcherComparer
{
    public int Compare(TargetableBehaviour? x, TargetableBehaviour? y) => Math.Sign(UnitSizeUtils.Compare(x!.unitSize, y!.unitSize));
}
