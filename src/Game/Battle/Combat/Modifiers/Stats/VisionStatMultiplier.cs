using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

/// <summary>Multiplies the vision range of a unit.</summary>
public sealed class VisionStatMultiplier : StatMultiplier<TargetableBehaviour>
{
    protected override void Apply(TargetableBehaviour behaviour) => behaviour.visionFactors.Set(ref behaviour.visionRange, this, multiplier);

    protected override void Unapply(TargetableBehaviour behaviour) => behaviour.visionFactors.Remove(ref behaviour.visionRange, this);
}
