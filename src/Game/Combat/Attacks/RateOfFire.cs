using Quellmarch.Engine;

namespace Quellmarch.Combat;

/// <summary>Something that effects make fire faster or slower.</summary>
public interface RateOfFire : IEngineObject
{
    /// <summary>Larger values lengthen the reload.</summary>
    float RateOfFireMultiplier { get; set; }
}
