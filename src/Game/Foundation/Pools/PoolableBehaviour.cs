using Quellmarch.Engine;

namespace Quellmarch.Foundation;

/// <summary>
/// Makes a template poolable. On a copy it tells every <see cref="Poolable"/> component of being taken and returned, and
/// counts the returns: that count tells pooled references whether the object is still the one they meant.
/// </summary>
public class PoolableBehaviour : Component
{
    private const int poolableFirstVersion = 1;

    // By instance id, for objects that were returned at least once.
    private static readonly Dictionary<int, int> versions = [];

    private readonly List<Poolable> poolables = [];

    /// <summary>Idle in its pool.</summary>
    public bool isPooled { get; set; }

    /// <summary>Null for objects that were placed in a scene.</summary>
    public Template? SourceTemplate { get; set; }

    public PoolableObservers Observers { get; set; } = new PoolableObserversImpl();

    /// <summary>Count of returns, beginning with 1.</summary>
    public int Version { get; private set; } = poolableFirstVersion;

    public int InstanceID => Object.InstanceId;

    /// <summary>Released in this frame, on its way to the pool.</summary>
    internal bool IsReturning { get; set; }

    public static int GetPooledVersion(SceneObject pooled) => versions.GetValueOrDefault(pooled.InstanceId, poolableFirstVersion);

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

    /// <summary>One use begins: from a pool, or where the last one ended.</summary>
    internal void BeginUse()
    {
        Object.SetActive(true);
        OnSpawned();
    }

    /// <summary>The object is switched off, and as it was before its first use.</summary>
    internal void EndUse()
    {
        Object.SetActive(false);
        OnPooled();
        // Whoever was told may have begun something; nothing of it belongs to the next use.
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

    // As GetAllInChildren does, but this runs twice for every shot, and a plain test is much cheaper than a generic one.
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
