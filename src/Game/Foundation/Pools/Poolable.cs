using Quellmarch.Engine;

namespace Quellmarch.Foundation;

/// <summary>A component that starts afresh each time its object comes out of a pool.</summary>
public interface Poolable : IEngineObject
{
    /// <summary>Just taken and switched on, not yet placed by the taker.</summary>
    void OnSpawned();

    /// <summary>Just returned and switched off.</summary>
    void OnPooled();
}
