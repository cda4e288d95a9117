using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

/// <summary>Multiplies the speed of movement.</summary>
public sealed class SpeedStatMultiplier : StatMultiplier<MovementBehaviour>
{
    protected override void Apply(MovementBehaviour behaviour) => behaviour.speedFactors.Set(ref behaviour.speedMultiplier, this, multiplier);

    protected override void Unapply(MovementBehaviour behaviour) => behaviour.speedFactors.Remove(ref behaviour.speedMultiplier, this);
}
