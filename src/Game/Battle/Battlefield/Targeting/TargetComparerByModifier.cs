namespace Quellmarch.Battlefield;

/// <summary>Targets without the modifier come first.</summary>
public sealed class TargetComparerByModifier(string modifierIdentifier) : TargetSearcherComparer
{
    public int Compare(TargetableBehaviour? x, TargetableBehaviour? y)
    {
        if (x!.modifiers == null || y!.modifiers == null) return 0;
        return (x.modifiers.GetModifier(modifierIdentifier) != null).CompareTo(y.modifiers.GetModifier(modifierIdentifier) != null);
    }
}
