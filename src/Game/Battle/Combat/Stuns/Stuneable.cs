namespace Quellmarch.Combat;

/// <summary>A part of a unit that stops while the unit is stunned.</summary>
public interface Stuneable : IEngineObject
{
    void Stun();
    void RemoveStun();
}
