namespace Quellmarch.Combat;

public enum ArmorType
{
    Normal = 0,
}

/// <summary>Percent taken off normal blows.</summary>
public class Armor
{
    public ArmorType type;
    public float value;
}

public class DamageResistances
{
    /// <summary>Percent taken off fire.</summary>
    public float fireResistance;
}
