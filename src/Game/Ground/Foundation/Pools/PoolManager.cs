namespace Quellmarch.Foundation;

/// <summary>
/// Provides and releases the short-lived objects of a battle. A released object is disabled immediately. At the end of the frame it
/// returns to its pool, or is destroyed if it has none.
/// </summary>
[Order(int.MaxValue)]
public sealed class PoolManager : Component
{
    private const string holderName = "~PoolManager";

    private static Dictionary<Template, Pool> pools = [];
    private static List<SceneObject> objectsToPool = [];
    private static SceneObject? poolManagerObject;
    private static bool applicationDestroyed;

    static PoolManager() => GameLoop.OnReset(Reset);

    /// <summary>The number of copies that an automatically created pool makes in advance.</summary>
    public static int defaultPoolCount { get; set; }

    /// <summary>If false, every object is newly created and destroyed on release.</summary>
    public static bool poolingEnabled { get; set; } = true;

    /// <summary>For how many released objects there is room from the start. This is no limit: all of them return at the end of their frame.</summary>
    public static int OBJECTS_TO_POOL_PER_FRAME_COUNT { get; set; } = 64;

    // Diagnostics: objects released and taken since the last batch, and batches since the manager was created.
    public static int objectsPooledPerFrame { get; private set; }
    public static int objectsSpawnedPerFrame { get; private set; }
    public static int currentFrameCount { get; private set; }

    public static bool IsCreated() => poolManagerObject != null;

    /// <summary>
    /// An active copy that has been told of its new use but isn't placed: it still has the position, angle and parent of its last
    /// use. Null if the application is closing, the scene is being left, or the pool can't provide a copy.
    /// </summary>
    [Living]
    public static SceneObject? Spawn(Template template)
    {
        if (applicationDestroyed || Scenes.IsUnloading) return null;
        init();
        objectsSpawnedPerFrame++;
        if (poolingEnabled)
        {
            if (pools.TryGetValue(template, out var pool)) return pool.Get();
            if (template.Get<PoolableBehaviour>() != null) return GetPool(template).Get();
        }
        var copy = template.Instantiate();
        copy.SetActive(true);
        return copy;
    }

    /// <summary>Releases an object. Does nothing if it is in its pool already, or about to return there.</summary>
    public static void ReturnToPoolOrDestroy(SceneObject released)
    {
        init();
        var poolable = released.Get<PoolableBehaviour>();
        if (poolable != null)
        {
            if (poolable.IsReturning || poolable.isPooled) return;
            poolable.IsReturning = true;
        }
        objectsToPool.Add(released);
        released.SetActive(false);
        EngineSystems.EndWork(released);
        objectsPooledPerFrame++;
    }

    public static Pool GetPool(Template template)
    {
        if (!pools.TryGetValue(template, out var pool)) pools[template] = pool = CreatePool(template, defaultPoolCount);
        return pool;
    }

    /// <summary>Creates copies in advance, unless the template already has a pool.</summary>
    public static void Prepare(Template template, int count)
    {
        if (poolingEnabled && !pools.ContainsKey(template)) AddPool(template, CreatePool(template, count));
    }

    /// <summary>Creates a separate pool. <see cref="Spawn"/> doesn't use it until it is added.</summary>
    public static GameObjectPool CreatePool(Template template, int count) => new(template, count);

    public static void AddPool(Template template, Pool pool)
    {
        init();
        pools[template] = pool;
    }

    public static List<Pool> GetAllPools() => [.. pools.Values];

    /// <summary>Forgets all pools and pending returns. Their objects stay in the scene and are destroyed with it.</summary>
    public static void Clear()
    {
        ClearPools(destroy: false);
        ClearObjectsToPool(destroy: false);
    }

    public static void ClearPools(bool destroy)
    {
        foreach (var pool in pools.Values) pool.Clear(destroy);
        pools.Clear();
    }

    public static void ClearObjectsToPool(bool destroy)
    {
        foreach (var pending in objectsToPool)
        {
            if (pending == null) continue;
            if (destroy) pending.Destroy();
            pending.Get<PoolableBehaviour>()?.IsReturning = false;
        }
        objectsToPool.Clear();
    }

    /// <summary>Creates the manager if there is none.</summary>
    public static void init()
    {
        if (applicationDestroyed || IsCreated() || Scenes.IsUnloading) return;
        currentFrameCount = 0;
        pools = [];
        objectsToPool = new List<SceneObject>(OBJECTS_TO_POOL_PER_FRAME_COUNT);
        poolManagerObject = SceneObject.Find(holderName);
        if (EngineLog.IsLogEnabled)
            EngineLog.Log($"PoolManager: {(poolManagerObject == null ? "Creating new" : "Using previous")} {holderName} object");
        if (poolManagerObject == null) poolManagerObject = new SceneObject(holderName);
        if (poolManagerObject.Get<PoolManager>() == null) poolManagerObject.Add<PoolManager>();
        poolManagerObject.KeepAcrossScenes();
    }

    /// <summary>Logs how many copies of each template are in use.</summary>
    public static void PrintPool()
    {
        foreach (var (template, pool) in pools)
            if (pool is GameObjectPool copies) Log.Info($"{template.Name}: {copies.ObjectsInUse} in use, {copies.PooledObjectsCount()} idle");
    }

    protected override void OnFrameEnd()
    {
        currentFrameCount++;
        objectsPooledPerFrame = objectsSpawnedPerFrame = 0;
        // Objects released during this loop belong to this batch too.
        for (var i = 0; i < objectsToPool.Count; i++)
        {
            try { PoolOrDestroy(objectsToPool[i]); }
            catch (Exception e) { Log.Exception(e, objectsToPool[i]); }
        }
        objectsToPool.Clear();
    }

    protected override void OnQuit()
    {
        applicationDestroyed = true;
        if (EngineLog.IsLogEnabled) EngineLog.Log("Application quit()");
    }

    private static void PoolOrDestroy(SceneObject released)
    {
        if (released == null) return;
        var poolable = released.Get<PoolableBehaviour>();
        if (poolable != null) poolable.IsReturning = false;
        if (!poolingEnabled || poolable == null || poolable.SourceTemplate == null) released.Destroy();
        else GetPool(poolable.SourceTemplate).Put(released);
    }

    private static void Reset()
    {
        pools = [];
        objectsToPool = [];
        poolManagerObject = null;
        applicationDestroyed = false;
        poolingEnabled = true;
        defaultPoolCount = objectsPooledPerFrame = objectsSpawnedPerFrame = currentFrameCount = 0;
    }
}
