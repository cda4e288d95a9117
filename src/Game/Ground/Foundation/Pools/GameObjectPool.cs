namespace Quellmarch.Foundation;

/// <summary>The idle copies of one template. The copy that has been idle longest is used first; an empty pool creates a new one.</summary>
public class GameObjectPool : Pool
{
    private readonly Queue<SceneObject> idle = [];
    private int made;

    public GameObjectPool(Template? template, int count)
    {
        if (template == null) throw new ArgumentException("Can't create GameObjectPool of null template");
        if (template.Get<PoolableBehaviour>() == null) throw new ArgumentException("Template doesn't have PoolableBehaviour: " + template.Name);
        Template = template;
        Grow(count);
    }

    public Template Template { get; }

    public Template GetObjectPrototype() => Template;

    public virtual SceneObject Get()
    {
        // Idle copies are destroyed with their scene, so this skips those.
        SceneObject? pooled = null;
        while (idle.Count > 0 && pooled == null)
        {
            pooled = GetFromPool();
            if (pooled == null) made--;
        }
        if (pooled == null) pooled = CreateNew().Object;

        var poolable = PoolableOf(pooled);
        poolable.isPooled = false;
        poolable.BeginUse();
        return pooled;
    }

    SceneObject? Pool.Get() => Get();

    public virtual void Put(SceneObject? pooled)
    {
        if (pooled == null) return;
        var poolable = PoolableOf(pooled);
        if (poolable.isPooled) return;
        idle.Enqueue(pooled);
        poolable.isPooled = true;
        poolable.EndUse();
    }

    public virtual void Clear(bool destroy)
    {
        if (destroy)
            foreach (var pooled in idle)
                if (pooled != null) pooled.Destroy();
        made -= idle.Count;
        idle.Clear();
    }

    /// <summary>Creates idle copies in advance.</summary>
    public void Grow(int count)
    {
        for (var i = 0; i < count; i++)
        {
            var poolable = CreateNew();
            poolable.Object.SetActive(false);
            EngineSystems.EndWork(poolable.Object);
            Recycling.RestoreMarked(poolable.Object);
            poolable.isPooled = true;
            idle.Enqueue(poolable.Object);
        }
    }

    public void PreCreateObjects(int count) => Grow(count);

    /// <summary>Destroys this many idle copies, but at least one, starting with those that have been idle longest.</summary>
    public void DestroyPooledObjects(int count)
    {
        do
        {
            var pooled = idle.Dequeue();
            made--;
            if (pooled != null) pooled.Destroy();
        }
        while (--count > 0 && idle.Count > 0);
    }

    public int PooledObjectsCount() => idle.Count;

    /// <summary>The number of copies that were taken and not returned yet.</summary>
    public int ObjectsInUse => made - idle.Count;

    public void SetPooledObjectsParent(Transform parent)
    {
        foreach (var pooled in idle)
            if (pooled != null) pooled.Transform.SetParent(parent);
    }

    protected virtual SceneObject? GetFromPool() => idle.Dequeue();

    protected virtual PoolableBehaviour CreateNew()
    {
        var poolable = PoolableOf(Template.Instantiate());
        made++;
        poolable.isPooled = false;
        poolable.SourceTemplate = Template;
        return poolable;
    }

    private PoolableBehaviour PoolableOf(SceneObject pooled)
    {
        var poolable = pooled.Get<PoolableBehaviour>();
        return poolable != null ? poolable
            : throw new InvalidOperationException("Pooled object instance should have PoolableBehaviour: " + Template.Name);
    }
}
