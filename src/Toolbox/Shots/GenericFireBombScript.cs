using Quellmarch.Combat;
using Quellmarch.Structures;

namespace Quellmarch.Toolbox;

/// <summary>A napalm bomb that anybody can throw. Its template has the numbers of the fire, unless the thrower sets different ones.</summary>
public sealed class GenericFireBombScript : TowerRocketNapalmBombScript
{
    public float areaRange;

    /// <summary>How long a unit burns, and the damage in that time.</summary>
    public float fireModifierDuration, fireModifierTotalDamage;

    /// <summary>Seconds until the ground stops burning.</summary>
    public float fireFloorDuration;

    /// <summary>Only its type of damage counts.</summary>
    public Damage modifierDamageData = new();

    public void ConfigureFire(float areaRange, float fireModifierDuration, float fireModifierTotalDamage, float fireFloorDuration,
        SceneObject? damageSource, Damage modifierDamageData) => ConfigureFire(new GenericAreaDamageConfiguration
        {
            duration = fireFloorDuration,
            range = areaRange,
            totalDamage = fireModifierTotalDamage,
            modifierDuration = fireModifierDuration,
            damageType = modifierDamageData.damageType,
            damageSource = damageSource,
            damageRangeType = RangeType.Melee,
        });

    protected override void OnCreate()
    {
        base.OnCreate();
        ConfigureFire(areaRange, fireModifierDuration, fireModifierTotalDamage, fireFloorDuration, null, modifierDamageData);
    }
}
