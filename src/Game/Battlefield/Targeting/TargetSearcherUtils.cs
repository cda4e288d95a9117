using Quellmarch.Combat;

namespace Quellmarch.Battlefield;

/// <summary>Preferences for effects that leave a modifier on their target.</summary>
public static class TargetSearcherUtils
{
    /// <summary>Spreads the effect: targets without the modifier come first.</summary>
    public static BetterTargetFunction GetDistributeTarget(string modifierIdentifier) => Distribute(m => m.GetModifier(modifierIdentifier) != null);

    /// <inheritdoc cref="GetDistributeTarget(string)"/>
    public static BetterTargetFunction GetDistributeTarget<T>() where T : Modifier => ByKind<T>.Function;

    /// <summary>Concentrates the effect: targets with the modifier come first.</summary>
    public static BetterTargetFunction GetCentralizeTarget(string modifierIdentifier)
    {
        var distribute = GetDistributeTarget(modifierIdentifier);
        return (firstDistance, secondDistance, first, second) => -distribute(firstDistance, secondDistance, first, second);
    }

    // The delegate is created only once, because comparisons must not allocate.
    private static BetterTargetFunction Distribute(Predicate<ModifiersBehaviour> hasModifier) => (_, _, first, second) =>
        first.modifiers == null || second.modifiers == null ? 0 : hasModifier(first.modifiers).CompareTo(hasModifier(second.modifiers));

    private static class ByKind<T> where T : Modifier
    {
        public static readonly BetterTargetFunction Function = Distribute(static m => m.GetModifier<T>() != null);
    }
}
