using Quellmarch.Combat;
using Quellmarch.Foundation;

namespace Quellmarch.Heroes;

/// <summary>His fists. They reach as far as they do, whatever his squad's range is.</summary>
public class HeroDuzevuRangeAttackBehaviour : RangeAttackMeleeEventBehaviour
{
    private readonly Range ownRange = new();

    /// <summary>Good until the next call.</summary>
    public override Range GetRange()
    {
        ownRange.SetRange(range);
        if (rangeMultiplier != null) rangeMultiplier.ApplyToRange(ownRange);
        return ownRange;
    }
}
