namespace Quellmarch.Combat;

public enum MissileState
{
    /// <summary>Climbs to the point from which it follows its target.</summary>
    Launching = 0,
    Chasing = 1,
}
