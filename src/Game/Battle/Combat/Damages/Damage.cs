using Quellmarch.Settings;

namespace Quellmarch.Combat;

/// <summary>How armor affects a hit.</summary>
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

/// <summary>The damage of an attacker. Each hit gets a random value between its limits.</summary>
public sealed class Damage
{
    public float minDamage;
    public float maxDamage;
    public DamageType damageType;
    public RangeType rangeType;
    public float areaDamageRange;
    /// <summary>Area damage decreases from the maximum at the center to the minimum at the edge.</summary>
    public bool areaDamageReducedByDistance = true;
    public float armorPenetration;
    /// <summary>Kills regardless of the health.</summary>
    public bool instakill;
    public float structureDamageMultiplier = 1;
    public float airDamageMultiplier = 1;
    /// <summary>Applied when a melee hit strikes a ranged unit.</summary>
    public float meleeVsRangedMultiplier = 1;
    /// <summary>In percent.</summary>
    public int criticalChance;
    public float criticalMultiplier = 2;
    /// <summary>Area damage hits both ground and air units.</summary>
    public bool considerAllMovementSpace;
    /// <summary>Area damage spares whoever only has an edge of the body in the area.</summary>
    public bool sparesEdges;
    /// <summary>The value is divided among all targets of one hit.</summary>
    public bool distributedDamage;

    public float GetRandomDamage() => Rng.Range(minDamage, maxDamage);

    /// <summary>
    /// The damage at a distance from the center. A large body can be hit at its edge although its center is outside the area; in that
    /// case it receives the minimum.
    /// </summary>
    public float GetAreaDamage(Vector2 distanceVector)
    {
        var distance = distanceVector.UndoGamePerspective().Length();
        return distance < areaDamageRange ? minDamage + (1 - distance / areaDamageRange) * (maxDamage - minDamage) : minDamage;
    }

    /// <summary>The limits have to be given. Other missing keys leave their value unchanged.</summary>
    public void Configure(Configuration block)
    {
        minDamage = block.GetFloatFromArray("minDamage", 0);
        maxDamage = block.GetFloatFromArray("maxDamage", 0);
        if (block.HasValue("damageMultiplier"))
        {
            var multiplier = block.GetFloat("damageMultiplier");
            minDamage *= multiplier;
            maxDamage *= multiplier;
        }
        armorPenetration = block.GetFloat("armorPenetration", armorPenetration);
        damageType = block.GetEnum("damageType", damageType);
        rangeType = block.GetEnum("rangeType", rangeType);
        areaDamageRange = block.GetFloat("areaDamageRange", areaDamageRange);
        areaDamageReducedByDistance = block.GetBool("areaDamageReducedByDistance", areaDamageReducedByDistance);
        criticalChance = block.GetInt("criticalChance", criticalChance);
        criticalMultiplier = block.GetFloat("criticalMultiplier", criticalMultiplier);
        structureDamageMultiplier = block.GetFloat("structureDamageMultiplier", 1);
        airDamageMultiplier = block.GetFloat("airDamageMultiplier", airDamageMultiplier);
        meleeVsRangedMultiplier = block.GetFloat("meleeVsRangedMultiplier", meleeVsRangedMultiplier);
        considerAllMovementSpace = block.GetBool("considerAllMovementSpace", considerAllMovementSpace);
        sparesEdges = block.GetBool("sparesEdges", sparesEdges);
        distributedDamage = block.GetBool("distributedDamage", distributedDamage);
        instakill = block.GetBool("instakill", instakill);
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
        sparesEdges = other.sparesEdges;
        distributedDamage = other.distributedDamage;
    }
}
