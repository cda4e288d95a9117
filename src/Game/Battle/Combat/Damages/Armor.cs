namespace Quellmarch.Combat;

public enum ArmorType
{
    Normal = 0,
}

/// <summary>The reduction of normal damage in percent.</summary>
public sealed class Armor
{
    public ArmorType type;
    public float value;
}

public sealed class DamageResistances
{
    /// <summary>The reduction of fire damage in percent.</summary>
    public float fireResistance;
}
