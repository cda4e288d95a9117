namespace Quellmarch.Engine;

/// <summary>
/// Takes components that became active together through their creation: first every <c>OnCreate</c>, then every
/// <c>OnAssembled</c>, then every <c>OnEnable</c>, sorted by order number. Components that join a tree meanwhile are included.
/// </summary>
internal sealed class CreationBatch
{
    private const int FewComponents = 100;

    private static readonly Stack<CreationBatch> idle = [];

    private readonly List<SceneObject> objects = [];

    // A struct, because storing into an array of a base class checks the type each time.
    private Entry[] entries = new Entry[32];
    private int count;
    private bool inOrder = true;
    private bool allCreated = true;          // switched on again: only OnEnable is due

    public static CreationBatch Begin() => idle.TryPop(out var batch) ? batch : new CreationBatch();

    /// <summary>Collects the active components of this object and of everything below it.</summary>
    public void Collect(SceneObject o)
    {
        if (!o.ActiveInScene) return;
        objects.Add(o);
        for (var i = 0; i < o.ComponentCount; i++) Add(o.ComponentAt(i));
        for (var i = 0; i < o.Transform.ChildCount; i++) Collect(o.Transform.Child(i).Object);
    }

    public void Run()
    {
        if (!inOrder) StableSort();
        if (!allCreated) CreateAll();
        for (var i = 0; i < count; i++) Lifecycle.GoLive(entries[i].Component);
        Array.Clear(entries, 0, count);
        count = 0;
        objects.Clear();
        inOrder = allCreated = true;
        idle.Push(this);
    }

    /// <summary>
    /// A component that joined one of the batch's objects: its <c>OnCreate</c> runs in
    /// this call, the rest together with the others.
    /// </summary>
    public void JoinLate(Component component)
    {
        Lifecycle.Create(component);
        Append(component);
    }

    private void CreateAll()
    {
        foreach (var o in objects) o.Batch ??= this;
        for (var i = 0; i < count; i++) Lifecycle.Create(entries[i].Component);
        foreach (var o in objects) o.FirstState?.Take(o);
        for (var i = 0; i < count; i++) Lifecycle.Assemble(entries[i].Component);
        foreach (var o in objects)
            if (o.Batch == this) o.Batch = null;
    }

    private void Add(Component component)
    {
        if (!component.Assembled) allCreated = false;
        Append(component);
        if (count > 1 && entries[count - 1].Order < entries[count - 2].Order) inOrder = false;
    }

    private void Append(Component component)
    {
        if (count == entries.Length) Array.Resize(ref entries, count * 2);
        entries[count++] = new Entry(component, component.Type.Order);
    }

    private void StableSort()
    {
        if (count > FewComponents)
        {
            entries.Take(count).OrderBy(e => e.Order).ToArray().CopyTo(entries, 0);
            return;
        }
        // An insertion sort, because taking objects out of a pool must not allocate.
        for (var i = 1; i < count; i++)
        {
            var entry = entries[i];
            var to = i;
            for (; to > 0 && entries[to - 1].Order > entry.Order; to--) entries[to] = entries[to - 1];
            entries[to] = entry;
        }
    }

    private readonly record struct Entry(Component Component, int Order);
}
