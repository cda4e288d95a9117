namespace Quellmarch.Foundation;

/// <summary>
/// Makes a template poolable. It tells every <see cref="Poolable"/> component of a copy when it is taken and returned. It also counts
/// the returns, which lets pooled references detect whether the object is still in the same use.
/// </summary>
public sealed class PoolableBehaviour : Component
{
    private const int PoolableFirstVersion = 1;

    // By instance id, for objects that have been returned at least once.
    private static readonly Dictionary<int, int> versions = [];

    private readonly List<Poolable> poolables = [];

    /// <summary>Whether the object is idle in its pool.</summary>
    public bool isPooled { get; set; }

    /// <summary>Null for objects that were placed in a scene.</summary>
    public Template? SourceTemplate { get; set; }

    public PoolableObservers Observers { get; set; } = new PoolableObserversImpl();

    /// <summary>The number of returns, starting at 1.</summary>
    public int Version { get; private set; } = PoolableFirstVersion;

    public int InstanceID => Object.InstanceId;

    /// <summary>Whether it was released in this frame and is about to return to the pool.</summary>
    internal bool IsReturning { get; set; }

    public static int GetPooledVersion(SceneObject pooled) => versions.GetValueOrDefault(pooled.InstanceId, PoolableFirstVersion);

    public void OnSpawned()
    {
        FindPoolables();
        for (var i = 0; i < poolables.Count; i++)
        {
            try { poolables[i].OnSpawned(); }
            catch (Exception e) { Log.Exception(e, poolables[i] as EngineObject); }
        }
    }

    public void OnPooled()
    {
        Observers.OnObjectPooled(Object);
        FindPoolables();
        for (var i = 0; i < poolables.Count; i++)
        {
            try { poolables[i].OnPooled(); }
            catch (Exception e) { Log.Exception(e, poolables[i] as EngineObject); }
        }
        versions[InstanceID] = ++Version;
    }

    /// <summary>Starts a new use, either from the pool or directly after the last one.</summary>
    internal void BeginUse()
    {
        Object.SetActive(true);
        OnSpawned();
    }

    /// <summary>Disables the object and restores its state from before its first use.</summary>
    internal void EndUse()
    {
        Object.SetActive(false);
        OnPooled();
        // Listeners may have started something that must not continue in the next use.
        EngineSystems.EndWork(Object);
        Recycling.RestoreMarked(Object);
    }

    protected override void OnCreate() => Recycling.Remember(Object);

    protected override void OnDestroy() => versions.Remove(InstanceID);

    private void FindPoolables()
    {
        poolables.Clear();
        FindPoolables(Object);
    }

    // Does the same as GetAllInChildren. But this runs twice for every shot, and a plain type test is much cheaper than a generic one.
    private void FindPoolables(SceneObject o)
    {
        foreach (var component in o.Components)
            if (component is Poolable poolable) poolables.Add(poolable);
        for (var i = 0; i < o.Transform.ChildCount; i++)
        {
            var child = o.Transform.Child(i).Object;
            if (child.ActiveSelf) FindPoolables(child);
        }
    }
}
