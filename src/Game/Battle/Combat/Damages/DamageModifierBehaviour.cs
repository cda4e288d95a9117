namespace Quellmarch.Combat;

/// <summary>Scales the damage that a unit deals.</summary>
public sealed class DamageModifierBehaviour : Component, Poolable
{
    [NotAuthored] public float damageMultiplier = 1;

    internal readonly StatFactors damageFactors = new();

    public float ApplyDamage(float damage) => damage * damageMultiplier;

    public void Reset() => damageMultiplier = 1;

    public void OnPooled() => Reset();
}
