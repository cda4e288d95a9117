using Quellmarch.Engine;

namespace Quellmarch.Battlefield;

/// <summary>How fast a unit is, in game units per 1/30 s, and whether it may move.</summary>
public interface Movement : IEngineObject
{
    float Speed { get; set; }
    float SpeedMultiplier { get; set; }
    float GetSpeed();

    /// <summary>Counted: who forbids it must allow it again, once.</summary>
    bool CanMove { get; set; }
}
