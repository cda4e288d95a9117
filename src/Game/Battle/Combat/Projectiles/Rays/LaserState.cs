namespace Quellmarch.Combat;

public enum LaserState
{
    TurningOn = 0,
    TurnedOn = 1,
    TurningOff = 2,
    TurnedOff = 3,
}
