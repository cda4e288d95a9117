using Quellmarch.Units;

namespace Quellmarch.Enemies;

public enum GaarType
{
    Unknown = 0,
    IceThrower = 1,
    Harvester = 2,
    Warrior = 3,
}

/// <summary>A Gaar, whichever side it fights for.</summary>
public sealed class GaarUnitScript : EnemyUnitScript
{
    public GaarType gaarType;
}
