namespace Quellmarch.Combat;

/// <summary>Something whose rate of fire can be changed by effects.</summary>
public interface RateOfFire : IEngineObject
{
    /// <summary>Larger values increase the reload time.</summary>
    float RateOfFireMultiplier { get; set; }
}
