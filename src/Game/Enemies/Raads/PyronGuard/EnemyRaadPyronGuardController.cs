using Quellmarch.Combat;
using Quellmarch.Engine;

namespace Quellmarch.Enemies;

/// <summary>What is fire itself doesn't catch fire.</summary>
public sealed class EnemyRaadPyronGuardController : Component, ModifierResistance
{
    public bool Resists(Modifier m) => m is BaseDamageModifier { Damage.damageType: DamageType.Fire };
}
