using Quellmarch.Engine;

namespace Quellmarch.Foundation;

/// <summary>Lets content point at whatever offers an interface: a component, or an object that has one on itself or below.</summary>
public sealed class InterfaceReference
{
    public EngineObject? _object;

    /// <summary>Null when nothing there offers T.</summary>
    public T? Get<T>() where T : class
    {
        if (_object == null) return null;
        return _object is SceneObject o ? o.GetInChildren<T>() : _object as T;
    }
}
