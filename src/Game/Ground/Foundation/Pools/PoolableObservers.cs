namespace Quellmarch.Foundation;

/// <summary>Is told once when an object returns to its pool.</summary>
public interface PoolableObjectObserver
{
    void OnObjectPooled(SceneObject pooled);
}

public interface PoolableObservers
{
    int Count { get; }
    void OnObjectPooled(SceneObject pooled);
    void Add(PoolableObjectObserver observer);
    void Remove(PoolableObjectObserver observer);
}

/// <summary>Tells its observers about the next return and then forgets them.</summary>
public sealed class PoolableObserversImpl : PoolableObservers
{
    private readonly List<PoolableObjectObserver> observers = [];

    public int Count => observers.Count;

    public void Add(PoolableObjectObserver observer) => observers.Add(observer);

    public void Remove(PoolableObjectObserver observer) => observers.Remove(observer);

    public void OnObjectPooled(SceneObject pooled)
    {
        // Observers added during this loop are told too.
        for (var i = 0; i < observers.Count; i++)
        {
            try { observers[i].OnObjectPooled(pooled); }
            catch (Exception e) { Log.Exception(e, pooled); }
        }
        observers.Clear();
    }
}
