namespace Quellmarch.Battlefield;

/// <summary>Required on a template for warnings: alerts the player when this health is hit.</summary>
public interface HealthWarning : IEngineObject
{
    void SetHealth(HealthBehaviour health);

    /// <summary>Alerts the player without a hit.</summary>
    void Warn();

    /// <summary>What it warned of is gone. It returns to its pool, but not before a click that was meant for it.</summary>
    void Release();
}
