namespace Quellmarch.Battlefield;

/// <summary>Something deadly with ground on both sides. Some units must not cross it, neither in a leap nor after an enemy.</summary>
public interface LeapBarrier : IEngineObject
{
    /// <summary>Whether it is between the unit and this place, or there, and forbidden to the unit.</summary>
    bool Stops(TargetableBehaviour unit, Vector2 place);

    /// <summary>Whether it hits units that stay at this place.</summary>
    bool Endangers(Vector2 place);
}
