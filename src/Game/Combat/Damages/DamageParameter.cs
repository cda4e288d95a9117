using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

/// <summary>What a blow is like and whom it may hit.</summary>
public struct DamageParameter
{
    /// <summary>Whom an area hits; null leaves it to the flags.</summary>
    public List<string>? targetPlayers;
    public PlayerFlags targetPlayersFlags;
    /// <summary>The one that was aimed at. Of an area it decides whether the ground or the air is hit.</summary>
    public TargetableBehaviour? target;
    public Damage damage;
    public bool bleed;
    public bool disableAnimation;
}
