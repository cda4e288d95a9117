using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Toolbox;

/// <summary>Adds up the damage that hits would do to a unit with its armor, without applying it.</summary>
public sealed class ArmySniperTargetMultipleScript : Component
{
    [NotAuthored] public HealthBehaviour? health;
    [NotAuthored] public ArmorBehaviour? armor;

    /// <summary>The total of all hits so far.</summary>
    [NotAuthored] public float damage;

    public void AddDamage(DamageData damageData)
    {
        if (armor != null) damage += armor.RecalculateDamage(damageData).damage;
    }

    protected override void OnEnable() => (health, armor) = (Get<HealthBehaviour>(), Get<ArmorBehaviour>());
}
