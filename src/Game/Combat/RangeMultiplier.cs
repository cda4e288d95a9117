using Quellmarch.Engine;

namespace Quellmarch.Combat;

/// <summary>Scales the attack range of a unit.</summary>
public class RangeMultiplier : Component
{
    public float rangeMultiplier = 1;

    public void ApplyToRange(Range range)
    {
        range.minRange *= rangeMultiplier;
        range.maxRange *= rangeMultiplier;
    }
}
