namespace Quellmarch.Heroes;

public enum ProximityBollandState
{
    IDLE_OFF = 0,
    IDLE_ON = 1,
    ATTACKING = 2,

    /// <summary>Sinking.</summary>
    OFF = 3,

    /// <summary>Rising.</summary>
    ON = 4,
}
