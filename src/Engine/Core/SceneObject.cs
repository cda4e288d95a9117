namespace Quellmarch.Engine;

/// <summary>A named thing in a scene or in a template: a place, children and components that give it behavior.</summary>
public sealed partial class SceneObject : EngineObject
{
    private Component[] components = [];
    private string name;

    /// <summary>Creates an active object in the running scene, or in the template that its parent belongs to.</summary>
    public SceneObject(string name = "SceneObject", SceneObject? parent = null) : this(name, parent, enter: true) { }

    internal SceneObject(string name, SceneObject? parent, bool enter)
    {
        this.name = name;
        Transform = new Transform(this);
        if (!ReferenceEquals(parent, null)) Transform.Join(parent.Transform);
        if (!enter) return;
        if (!ReferenceEquals(parent, null) ? parent.InScene : !Scenes.CollectRoot(this)) Lifecycle.Enter(this);
    }

    public string Name
    {
        get => name;
        set
        {
            if (name == value) return;
            if (InScene) SceneIndex.Renaming(this, value);
            name = value;
        }
    }

    public string Tag { get; set; } = "";

    /// <summary>Decides which cameras draw the object and which searches find it, but not the drawing order.</summary>
    public int Layer { get; set; }

    /// <summary>The object's own switch.</summary>
    public bool ActiveSelf { get; private set; } = true;

    /// <summary>Active, like all its parents, in the running scene.</summary>
    public bool ActiveInScene { get; internal set; }

    /// <summary>False in a template, whose steps never run.</summary>
    public bool InScene { get; internal set; }

    /// <summary>The paths of all templates that it comes from, the nearest first. Null if there is none.</summary>
    public IReadOnlyList<string>? MadeFrom { get; internal init; }

    public Transform Transform { get; }

    public ComponentList Components => new(this);

    /// <summary>Names from the root down, for messages.</summary>
    public string Path => ReferenceEquals(Transform.Parent, null) ? name : Transform.Parent.Object.Path + "/" + name;

    internal int ComponentCount { get; private set; }
    internal bool Kept { get; private set; }
    internal bool Doomed;                    // destroyed at the end of this frame
    internal CreationBatch? Batch;           // while the tree or scene it belongs to is being created
    internal int IndexInScene = -1;
    internal List<SceneObject>? SameNamed;
    internal WorkItem? Work; // routines, tweens and delayed calls that belong to it
    internal FirstState? FirstState; // only for pooled objects

    internal Component ComponentAt(int i) => components[i];

    public void SetActive(bool active)
    {
        if (ActiveSelf == active || Gone) return;
        ActiveSelf = active;
        if (InScene) Lifecycle.ActiveChanged(this);
    }

    public T Add<T>() where T : Component, new() => (T)Lifecycle.Join(this, new T());

    public Component Add(Type type) => Lifecycle.Join(this, (Component)Copiers.Make(type));

    /// <summary>Removes the object at the end of the frame. Until then it gets no steps but is still found.</summary>
    public void Destroy() => Lifecycle.Destroy(this);

    public void DestroyNow() => Lifecycle.DestroyNow(this);

    /// <summary>Keeps this object, which must be a root, when the scene changes.</summary>
    public void KeepAcrossScenes()
    {
        Transform.SetParent(null);
        Kept = true;
    }

    public override string ToString() => Path;

    internal void Attach(Component component)
    {
        if (ComponentCount == components.Length) Array.Resize(ref components, Math.Max(2, ComponentCount * 2));
        components[ComponentCount++] = component;
        component.Object = this;
        component.Type ??= ComponentType.Of(component.GetType());
    }

    internal void Reserve(int count) => components = new Component[count];

    internal void Detach(Component component)
    {
        var at = Array.IndexOf(components, component, 0, ComponentCount);
        if (at < 0) return;
        ComponentCount--;
        Array.Copy(components, at + 1, components, at, ComponentCount - at);
        components[ComponentCount] = null!;
    }

    internal void SetActiveSelfSilently(bool active) => ActiveSelf = active;

    internal void MarkGone()
    {
        Gone = true;
        Transform.MarkGone();
    }
}
