using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

/// <summary>The properties of a hit and its possible targets.</summary>
public struct DamageParameter
{
    /// <summary>The players affected by area damage; null uses the flags instead.</summary>
    public List<string>? targetPlayers;
    public PlayerFlags targetPlayersFlags;
    /// <summary>The intended target. For area damage, it determines whether ground or air units are hit.</summary>
    public TargetableBehaviour? target;
    public Damage damage;
    public bool bleed;
    public bool disableAnimation;
}
