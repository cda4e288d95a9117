namespace Quellmarch.Toolbox;

/// <summary>Lets content refer to anything that implements an interface: a component, or an object that has one on itself or below.</summary>
public sealed class InterfaceReference
{
    public EngineObject? _object;

    /// <summary>Null if there is no T.</summary>
    public T? Get<T>() where T : class
    {
        if (_object == null) return null;
        return _object is SceneObject o ? o.GetInChildren<T>() : _object as T;
    }
}
