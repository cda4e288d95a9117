namespace Quellmarch.Combat;

/// <summary>Multiplies the damage that a unit deals.</summary>
public sealed class DamageStatMultiplier : StatMultiplier<DamageModifierBehaviour>
{
    protected override void Apply(DamageModifierBehaviour behaviour) => behaviour.damageFactors.Set(ref behaviour.damageMultiplier, this, multiplier);

    protected override void Unapply(DamageModifierBehaviour behaviour) => behaviour.damageFactors.Remove(ref behaviour.damageMultiplier, this);
}
