namespace Quellmarch.Battlefield;

/// <summary>Something that has ground on both sides, but that some units must not cross, not even in a leap.</summary>
public interface LeapBarrier : IEngineObject
{
    /// <summary>Whether it is between the unit and this place, and closed for the unit.</summary>
    bool Stops(TargetableBehaviour unit, Vector2 place);
}
