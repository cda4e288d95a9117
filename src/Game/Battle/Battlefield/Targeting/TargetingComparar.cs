using Quellmarch.Combat;

namespace Quellmarch.Battlefield;

/// <summary>Targets with the fewest missiles on their way come first.</summary>
public sealed class TargetingComparar(string modifierIdentifier) : TargetSearcherComparer
{
    public int Compare(TargetableBehaviour? x, TargetableBehaviour? y)
    {
        if (y!.modifiers == null) return -1;
        if (x!.modifiers == null) return 1;
        var (first, second) =
            (x.modifiers.GetModifier(modifierIdentifier) as TargetingModifier, y.modifiers.GetModifier(modifierIdentifier) as TargetingModifier);
        if (first == null || second == null) return (first != null).CompareTo(second != null);
        return first.TargetedCount - second.TargetedCount;
    }
}
