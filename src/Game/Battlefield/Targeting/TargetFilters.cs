namespace Quellmarch.Battlefield;

// Filters are sets of bits: a target matches if the filter and its own value have a bit in common.

[Flags]
public enum TargetType
{
    None = 0,
    Unit = 1,
    Structure = 4,
    Item = 8,
    All = -1,
}

[Flags]
public enum MovementSpaceType
{
    None = 0,
    Ground = 1,
    Air = 2,
    All = -1,
}

/// <summary>How a unit fights. The type of a hit is a <see cref="Combat.RangeType"/>, which has different numbers.</summary>
[Flags]
public enum TargetRangeType
{
    None = 0,
    Ranged = 1,
    Melee = 2,
    All = -1,
}

[Flags]
public enum PlayerAllianceType
{
    Ally = 1,
    Enemy = 2,
}
