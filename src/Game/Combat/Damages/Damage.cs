using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Combat;

/// <summary>How armor applies to a blow.</summary>
public enum DamageType
{
    Normal = 0,
    /// <summary>Never reduced.</summary>
    True = 1,
    /// <summary>Reduced by fire resistance.</summary>
    Fire = 2,
}

public enum RangeType
{
    Melee = 0,
    Ranged = 1,
    /// <summary>Hits every target in the area.</summary>
    Area = 2,
}

/// <summary>The damage that an attacker is able to deal; each blow draws its own value from it.</summary>
public class Damage
{
    public float minDamage;
    public float maxDamage;
    public DamageType damageType;
    public RangeType rangeType;
    public float areaDamageRange;
    /// <summary>Area blows fall from the maximum at the center to the minimum at the rim.</summary>
    public bool areaDamageReducedByDistance = true;
    public float armorPenetration;
    /// <summary>Kills whatever the health.</summary>
    public bool instakill;
    public float structureDamageMultiplier = 1;
    public float airDamageMultiplier = 1;
    /// <summary>When a melee blow hits a unit that fights from a distance.</summary>
    public float meleeVsRangedMultiplier = 1;
    /// <summary>Percent.</summary>
    public int criticalChance;
    public float criticalMultiplier = 2;
    /// <summary>Area blows hit ground and air alike.</summary>
    public bool considerAllMovementSpace;
    /// <summary>The value is divided among the targets of one blow.</summary>
    public bool distributedDamage;

    public float GetRandomDamage() => Rng.Range(minDamage, maxDamage);

    /// <summary>
    /// The value at a distance from the center. Large bodies are hit at their edge, with their center beyond the rim: there the minimum
    /// holds.
    /// </summary>
    public float GetAreaDamage(Vector2 distanceVector)
    {
        var distance = distanceVector.UndoGamePerspective().Length();
        return distance < areaDamageRange ? minDamage + (1 - distance / areaDamageRange) * (maxDamage - minDamage) : minDamage;
    }

    public void SetDamage(Damage other)
    {
        minDamage = other.minDamage;
        maxDamage = other.maxDamage;
        damageType = other.damageType;
        rangeType = other.rangeType;
        areaDamageRange = other.areaDamageRange;
        areaDamageReducedByDistance = other.areaDamageReducedByDistance;
        armorPenetration = other.armorPenetration;
        instakill = other.instakill;
        structureDamageMultiplier = other.structureDamageMultiplier;
        airDamageMultiplier = other.airDamageMultiplier;
        meleeVsRangedMultiplier = other.meleeVsRangedMultiplier;
        criticalChance = other.criticalChance;
        criticalMultiplier = other.criticalMultiplier;
        considerAllMovementSpace = other.considerAllMovementSpace;
        distributedDamage = other.distributedDamage;
    }
}
