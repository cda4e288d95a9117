namespace Quellmarch.Toolbox;

/// <summary>Creates a copy of a template below a parent on request, and gives access to its components.</summary>
public sealed class GameObjectInstantiator : Component
{
    public Transform parent = null!;
    public Template template = null!;

    private SceneObject? instance;

    public void Instantiate()
    {
        if (instance == null) instance = template.Instantiate(parent.Object);
    }

    public SceneObject? GetInstance() => instance;

    /// <summary>Finds a component of the copy, not of this component's own object.</summary>
    public new T? Get<T>() where T : class => instance.GetInterface<T>();
}
