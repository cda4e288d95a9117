namespace Quellmarch.Toolbox;

/// <summary>
/// A pool with a limit. When the limit is reached, it takes back the newest copy in use. Each copy is taken back only once; after
/// that the pool returns none.
/// </summary>
public sealed class ReusablePool(Template template, int count) : Pool
{
    private readonly GameObjectPool gameObjectPool = new(template, count);

    // The copies in use, in the order in which they were handed out.
    private readonly List<SceneObject> reusePool = new(count);

    private int maxObjects = count;
    private bool enabled = true;

    public bool IsEnabled() => enabled;

    public void SetEnabled(bool isEnabled) => enabled = isEnabled;

    public int PooledObjectsCount() => gameObjectPool.PooledObjectsCount();

    public int GetMaxObjectsCount() => maxObjects;

    public string GetObjectPrototypeName() => gameObjectPool.GetObjectPrototype().Name;

    public void SetPooledObjectsParent(Transform parent) => gameObjectPool.SetPooledObjectsParent(parent);

    public SceneObject? Get()
    {
        if (!enabled) return null;
        if (gameObjectPool.PooledObjectsCount() > 0)
        {
            var fresh = gameObjectPool.Get();
            reusePool.Add(fresh);
            return fresh;
        }
        reusePool.RemoveAll(static taken => taken == null); // destroyed with their scene
        if (reusePool.Count == 0) return null;
        Put(reusePool[^1]);
        return gameObjectPool.Get();
    }

    public void Put(SceneObject? pooled)
    {
        if (pooled == null) return;
        reusePool.Remove(pooled);
        gameObjectPool.Put(pooled);
    }

    public void Clear(bool destroy)
    {
        gameObjectPool.Clear(destroy);
        if (destroy)
            foreach (var taken in reusePool)
                if (taken != null) taken.Destroy();
        reusePool.Clear();
    }

    public void SetMaxObjects(int newMax)
    {
        if (newMax < 0) return;
        var (taken, idle) = (reusePool.Count, gameObjectPool.PooledObjectsCount());
        if (taken + idle < newMax) gameObjectPool.Grow(newMax - taken - idle);
        else if (taken + idle > newMax)
        {
            if (newMax > taken) gameObjectPool.DestroyPooledObjects(idle - (newMax - taken));
            while (reusePool.Count > 0 && reusePool.Count > newMax - gameObjectPool.PooledObjectsCount())
            {
                var newest = reusePool[^1];
                reusePool.RemoveAt(reusePool.Count - 1);
                if (newest != null) newest.Destroy();
            }
        }
        maxObjects = newMax;
    }
}
