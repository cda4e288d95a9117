namespace Quellmarch.Battlefield;

/// <summary>Required on a template for warnings: alerts the player when this health is hit.</summary>
public interface HealthWarning : IEngineObject
{
    void SetHealth(HealthBehaviour health);

    /// <summary>Alerts the player without a hit.</summary>
    void Warn();
}
