namespace Quellmarch.Battlefield;

/// <summary>A unit's speed, in game units per 1/30 s, and whether it can move.</summary>
public interface Movement : IEngineObject
{
    float Speed { get; set; }
    float SpeedMultiplier { get; set; }
    float GetSpeed();

    /// <summary>Counted: each caller that sets it to false has to set it to true again, once.</summary>
    bool CanMove { get; set; }
}
