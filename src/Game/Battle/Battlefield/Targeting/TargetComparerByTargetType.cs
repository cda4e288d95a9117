namespace Quellmarch.Battlefield;

/// <summary>Targets of this type come first.</summary>
public sealed class TargetComparerByTargetType(TargetType targetType) : TargetSearcherComparer
{
    public int Compare(TargetableBehaviour? x, TargetableBehaviour? y) => IsWanted(y!).CompareTo(IsWanted(x!));

    private bool IsWanted(TargetableBehaviour t) => (t.targetType & targetType) != 0;
}
