namespace Quellmarch.Engine;

/// <summary>
/// A tree of objects outside the scene, from which copies are made. Its fields can be read and written, but its steps never run.
/// Templates are compared by identity.
/// </summary>
public sealed class Template : IAsset
{
    private Func<SceneObject>? load;
    private SceneObject? root;

    public Template(SceneObject root) => this.root = root;

    /// <summary>A template that is read when it is first needed.</summary>
    internal Template(Func<SceneObject> load) => this.load = load;

    /// <summary>Tells whoever records the game of every object that comes from a template and is switched on in the scene.</summary>
    public static Event<SceneObject> SwitchedOn { get; } = new();

    public string Name => Root.Name;

    public SceneObject Root
    {
        get
        {
            if (load == null) return root!;
            root = load();
            load = null;
            return root;
        }
    }

    [Living]
    public T? Get<T>() where T : class => Root.Get<T>();

    /// <summary>A template made in code.</summary>
    public static Template Build(string name, Action<SceneObject> fill)
    {
        var root = new SceneObject(name, null, enter: false);
        fill(root);
        return new Template(root);
    }

    /// <summary>
    /// A copy at the template's place, at the root of the scene or below a parent. If the template is active,
    /// the copy is created and enabled before this returns; the caller positions it afterward.
    /// </summary>
    public SceneObject Instantiate(SceneObject? parent = null)
    {
        var copy = TreeCopier.Copy(Root, parent);
        if (!ReferenceEquals(parent, null) ? parent.InScene : !Scenes.CollectRoot(copy)) Lifecycle.Enter(copy);
        return copy;
    }
}
