using Quellmarch.Engine;

namespace Quellmarch.Foundation;

/// <summary>
/// Where the game gets and releases what comes and goes in a battle. A released object is off at once; at the end of the
/// frame it goes back to its pool or, if it has none, is destroyed.
/// </summary>
[Order(int.MaxValue)]
public class PoolManager : Component
{
    private const string holderName = "~PoolManager";

    private static Dictionary<Template, Pool> pools = [];
    private static List<SceneObject> objectsToPool = [];
    private static SceneObject? poolManagerObject;
    private static bool applicationDestroyed;

    static PoolManager() => GameLoop.OnReset(Reset);

    /// <summary>Copies made ahead in a pool that comes into being by itself.</summary>
    public static int defaultPoolCount { get; set; }

    /// <summary>Off, every object is made anew and destroyed on release.</summary>
    public static bool poolingEnabled { get; set; } = true;

    public static int OBJECTS_TO_POOL_PER_FRAME_COUNT { get; set; } = 64;

    // Diagnostics: releases and takes since the last batch, batches since the manager was built.
    public static int objectsPooledPerFrame { get; private set; }
    public static int objectsSpawnedPerFrame { get; private set; }
    public static int currentFrameCount { get; private set; }

    public static bool IsCreated() => poolManagerObject != null;

    /// <summary>
    /// An active copy that was told of being taken, but is not placed: position, angle and parent are those of its last
    /// use. Null when the application ends or the scene is being left, or when the template's pool gives none.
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

    /// <summary>Releases an object. What is on its way to its pool, or there already, is left alone.</summary>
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

    /// <summary>Makes copies ahead, unless the template has a pool already.</summary>
    public static void Prepare(Template template, int count)
    {
        if (poolingEnabled && !pools.ContainsKey(template)) AddPool(template, CreatePool(template, count));
    }

    /// <summary>A pool of its own, not used by <see cref="Spawn"/> until it is added.</summary>
    public static GameObjectPool CreatePool(Template template, int count) => new(template, count);

    public static void AddPool(Template template, Pool pool)
    {
        init();
        pools[template] = pool;
    }

    public static List<Pool> GetAllPools() => [.. pools.Values];

    /// <summary>Forgets all pools and pending returns; their objects stay in the scene and go with it.</summary>
    public static void Clear()
    {
        ClearPools(false);
        ClearObjectsToPool(false);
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

    /// <summary>Builds the manager if there is none.</summary>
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

    /// <summary>Nothing happens here: the stage director announces itself.</summary>
    public static void StartSession() { }

    /// <summary>Writes into the log how many copies of each template are in use.</summary>
    public static void PrintPool()
    {
        foreach (var (template, pool) in pools)
            if (pool is GameObjectPool copies) Log.Info($"{template.Name}: {copies.ObjectsInUse} in use, {copies.PooledObjectsCount()} idle");
    }

    protected override void OnFrameEnd()
    {
        currentFrameCount++;
        objectsPooledPerFrame = objectsSpawnedPerFrame = 0;
        // What is released meanwhile belongs to this batch.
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
