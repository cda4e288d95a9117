using Quellmarch.Engine;

namespace Quellmarch.Battlefield;

/// <summary>On a unit or below it: told of its death before everybody else.</summary>
public interface HealthObserver : IEngineObject
{
    void OnDeath(HealthBehaviour health);
}
