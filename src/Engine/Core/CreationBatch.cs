namespace Quellmarch.Engine;

/// <summary>
/// Takes components that became active together through their creation: all <c>OnCreate</c>, then all
/// <c>OnAssembled</c>, then all <c>OnEnable</c>, by order number. Components that join a tree meanwhile are carried along.
/// </summary>
internal sealed class CreationBatch
{
    private static readonly Stack<CreationBatch> Idle = [];

    private readonly List<Component> components = [];
    private readonly List<SceneObject> objects = [];
    private bool inOrder = true;

    public static CreationBatch Begin() => Idle.TryPop(out var batch) ? batch : new CreationBatch();

    /// <summary>Takes in what is active from this object down.</summary>
    public void Collect(SceneObject o)
    {
        if (!o.ActiveInScene) return;
        objects.Add(o);
        o.Batch ??= this;
        for (var i = 0; i < o.ComponentCount; i++) Add(o.ComponentAt(i));
        for (var i = 0; i < o.Transform.ChildCount; i++) Collect(o.Transform.Child(i).Object);
    }

    public void Run()
    {
        if (!inOrder) StableSort();
        for (var i = 0; i < components.Count; i++) Lifecycle.Create(components[i]);
        for (var i = 0; i < components.Count; i++) Lifecycle.Assemble(components[i]);
        foreach (var o in objects)
            if (o.Batch == this) o.Batch = null;
        for (var i = 0; i < components.Count; i++) Lifecycle.GoLive(components[i]);
        components.Clear();
        objects.Clear();
        inOrder = true;
        Idle.Push(this);
    }

    /// <summary>A component that joined one of the batch's objects: created in the call, the rest with the others.</summary>
    public void JoinLate(Component component)
    {
        Lifecycle.Create(component);
        components.Add(component);
    }

    private void Add(Component component)
    {
        if (components.Count > 0 && component.Type.Order != components[^1].Type.Order) inOrder = false;
        components.Add(component);
    }

    private void StableSort()
    {
        var sorted = components.OrderBy(c => c.Type.Order).ToArray();
        components.Clear();
        components.AddRange(sorted);
    }
}
