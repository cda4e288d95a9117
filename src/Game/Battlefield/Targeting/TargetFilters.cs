namespace Quellmarch.Battlefield;

// Bit sets where they filter: a search matches when the filter and the target's own value share a bit.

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

/// <summary>How a unit fights. A damage's own kind is <see cref="Combat.RangeType"/>, with other numbers.</summary>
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
