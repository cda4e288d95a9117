namespace Quellmarch.Battlefield;

/// <summary>On a unit or its children: is told of the unit's death before all others.</summary>
public interface HealthObserver : IEngineObject
{
    void OnDeath(HealthBehaviour health);
}
