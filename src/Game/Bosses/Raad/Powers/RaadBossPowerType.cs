namespace Quellmarch.Bosses;

/// <summary>By which the boss of the Raad shows what he calls.</summary>
public enum RaadBossPowerType
{
    ROCK = 0,
    FIRE = 1,
    SPARK = 2,
    LASERS = 3,
    QUANTUM = 4,
    QUANTUMDYNAMIC = 5,
}

/// <summary>The hand that calls it.</summary>
public enum RaadBossPowerPosition
{
    RIGHT = 0,
    LEFT = 1,
    OTHER = 2,
}
