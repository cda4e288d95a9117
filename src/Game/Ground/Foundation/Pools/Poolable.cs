namespace Quellmarch.Foundation;

/// <summary>A component that is reset each time its object is taken from a pool.</summary>
public interface Poolable : IEngineObject
{
    /// <summary>Called when the object has been taken and enabled, before it is placed.</summary>
    void OnSpawned() { }

    /// <summary>Called when the object has been returned and disabled.</summary>
    void OnPooled() { }
}
