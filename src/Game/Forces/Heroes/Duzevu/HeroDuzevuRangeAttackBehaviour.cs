using Quellmarch.Combat;

namespace Quellmarch.Heroes;

/// <summary>His fists. Their reach doesn't depend on his squad's range.</summary>
public sealed class HeroDuzevuRangeAttackBehaviour : RangeAttackMeleeEventBehaviour
{
    private readonly Range ownRange = new();

    /// <summary>The result is only valid until the next call.</summary>
    public override Range GetRange()
    {
        ownRange.SetRange(range);
        if (rangeMultiplier != null) rangeMultiplier.ApplyToRange(ownRange);
        return ownRange;
    }
}
