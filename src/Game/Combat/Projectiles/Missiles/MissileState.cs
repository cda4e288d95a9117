namespace Quellmarch.Combat;

public enum MissileState
{
    /// <summary>Climbs to the point from which it hunts.</summary>
    Launching = 0,
    Chasing = 1,
}
