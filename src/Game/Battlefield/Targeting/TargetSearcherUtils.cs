using Quellmarch.Combat.Modifiers;

namespace Quellmarch.Battlefield.Targeting;

/// <summary>Preferences for searches whose effect leaves a modifier on its target.</summary>
public static class TargetSearcherUtils
{
    /// <summary>Spreads the effect: those without the modifier come first.</summary>
    public static BetterTargetFunction GetDistributeTarget(string modifierIdentifier) =>
        (_, _, first, second) => Compare(first, second, m => m.GetModifier(modifierIdentifier) != null);

    /// <inheritdoc cref="GetDistributeTarget(string)"/>
    public static BetterTargetFunction GetDistributeTarget<T>() where T : Modifier => ByKind<T>.Distribute;

    /// <summary>Keeps the effect together: those with the modifier come first.</summary>
    public static BetterTargetFunction GetCentralizeTarget(string modifierIdentifier)
    {
        var distribute = GetDistributeTarget(modifierIdentifier);
        return (firstDistance, secondDistance, first, second) => -distribute(firstDistance, secondDistance, first, second);
    }

    private static int Compare(TargetableBehaviour first, TargetableBehaviour second, Predicate<ModifiersBehaviour> hasModifier)
    {
        if (first.modifiers == null || second.modifiers == null) return 0;
        return hasModifier(first.modifiers).CompareTo(hasModifier(second.modifiers));
    }

    private static class ByKind<T> where T : Modifier
    {
        public static readonly BetterTargetFunction Distribute = (_, _, first, second) => Compare(first, second, m => m.GetModifier<T>() != null);
    }
}
