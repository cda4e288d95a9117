using Quellmarch.Engine;

namespace Quellmarch.Battlefield;

/// <summary>Whose health can be shown, also that of a boss who reckons it himself.</summary>
public interface HealthProvider : IEngineObject
{
    float GetTotalHealth();
    float GetCurrentHealth();
    float GetMissingHealth();
}
