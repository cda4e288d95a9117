namespace Quellmarch.Combat;

/// <summary>Multiplies the range of a unit's attacks.</summary>
public sealed class RangeStatMultiplier : StatMultiplier<RangeMultiplier>
{
    protected override void Apply(RangeMultiplier behaviour) => behaviour.rangeFactors.Set(ref behaviour.rangeMultiplier, this, multiplier);

    protected override void Unapply(RangeMultiplier behaviour) => behaviour.rangeFactors.Remove(ref behaviour.rangeMultiplier, this);
}
