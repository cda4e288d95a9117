namespace Quellmarch.Combat;

/// <summary>Scales the damage that a unit deals.</summary>
public sealed class DamageModifierBehaviour : Component, Poolable
{
    [NotAuthored] public float damageMultiplier = 1;

    internal readonly StatFactors damageFactors = new();

    public float ApplyDamage(float damage) => damage * damageMultiplier;

    /// <summary>Scales both limits.</summary>
    public void ApplyTo(Damage damage) => (damage.minDamage, damage.maxDamage) = (ApplyDamage(damage.minDamage), ApplyDamage(damage.maxDamage));

    public void Reset() => damageMultiplier = 1;

    public void OnPooled() => Reset();
}
