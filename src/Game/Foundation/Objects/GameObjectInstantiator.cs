using Quellmarch.Engine;

namespace Quellmarch.Foundation;

/// <summary>Makes one copy of a template below a parent when asked to, and gives out what it offers.</summary>
public class GameObjectInstantiator : Component
{
    public Transform parent = null!;
    public Template template = null!;

    private SceneObject? instance;

    public void Instantiate()
    {
        if (instance == null) instance = template.Instantiate(parent.Object);
    }

    public SceneObject? GetInstance() => instance;

    /// <summary>Of the copy, not of this component's own object.</summary>
    public new T? Get<T>() where T : class => instance.GetInterface<T>();
}
