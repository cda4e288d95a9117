namespace Quellmarch.Bosses;

/// <summary>Decides how the boss of the Raad moves when he calls a power.</summary>
public enum RaadBossPowerType
{
    ROCK = 0,
    FIRE = 1,
    SPARK = 2,
    LASERS = 3,
    QUANTUM = 4,
    QUANTUMDYNAMIC = 5,
}

/// <summary>The hand that calls the power.</summary>
public enum RaadBossPowerPosition
{
    RIGHT = 0,
    LEFT = 1,
    OTHER = 2,
}
