namespace Quellmarch.Battlefield;

/// <summary>Provides a health to display, even that of a boss with its own calculation.</summary>
public interface HealthProvider : IEngineObject
{
    float GetTotalHealth();
    float GetCurrentHealth();
    float GetMissingHealth();
}
