namespace Quellmarch.Combat;

/// <summary>Scales the attack range of a unit.</summary>
public sealed class RangeMultiplier : Component
{
    public float rangeMultiplier = 1;

    internal readonly StatFactors rangeFactors = new();

    public void ApplyToRange(Range range)
    {
        range.minRange *= rangeMultiplier;
        range.maxRange *= rangeMultiplier;
    }
}
