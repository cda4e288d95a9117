using Quellmarch.Engine;

namespace Quellmarch.Battlefield;

/// <summary>Told when the targetable above it goes over to another player.</summary>
public interface PlayerChangedObserver : IEngineObject
{
    void OnPlayerChanged(string player);
}
