using Quellmarch.Combat;

namespace Quellmarch.Enemies;

/// <summary>A creature made of fire can't be set on fire.</summary>
public sealed class EnemyRaadPyronGuardController : Component, ModifierResistance
{
    public bool Resists(Modifier m) => m is BaseDamageModifier { Damage.damageType: DamageType.Fire };
}
