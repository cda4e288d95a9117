using Quellmarch.Engine;

namespace Quellmarch.Battlefield;

/// <summary>What a template of warnings has to offer: it calls the player when this health is hit.</summary>
public interface HealthWarning : IEngineObject
{
    void SetHealth(HealthBehaviour health);

    /// <summary>Calls him without a blow.</summary>
    void Warn();
}
