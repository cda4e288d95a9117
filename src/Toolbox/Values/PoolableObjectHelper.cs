namespace Quellmarch.Toolbox;

/// <summary>For objects that may not have a pool; those never report a return.</summary>
public static class PoolableObjectHelper
{
    public static void Register(SceneObject poolable, PoolableObjectObserver observer)
    {
        var behaviour = poolable.Get<PoolableBehaviour>();
        if (behaviour != null) behaviour.Observers.Add(observer);
    }

    public static void Unregister(SceneObject poolable, PoolableObjectObserver observer)
    {
        var behaviour = poolable.Get<PoolableBehaviour>();
        if (behaviour != null) behaviour.Observers.Remove(observer);
    }
}
