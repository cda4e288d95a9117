namespace Quellmarch.Foundation;

// A pooled object that was returned and taken again is the same object in memory, but a different unit in the game.
// These references remember the number of returns when they are set, and are empty as soon as it has changed.

public struct PoolableGameObjectStructReference
{
    private SceneObject? reference;
    private int referenceVersion;

    public PoolableGameObjectStructReference(SceneObject? target) => Reference = target;

    [Living]
    public SceneObject? Reference
    {
        get
        {
            if (reference == null) return null;
            if (PoolableBehaviour.GetPooledVersion(reference) != referenceVersion) reference = null;
            return reference;
        }
        set
        {
            reference = value;
            if (value != null) referenceVersion = PoolableBehaviour.GetPooledVersion(value);
        }
    }
}

public struct PoolableStructReference<T> where T : Component
{
    private T? reference;
    private int referenceVersion;

    public PoolableStructReference(T? target) => Reference = target;

    [Living]
    public T? Reference
    {
        get
        {
            if (reference == null) return null;
            if (PoolableBehaviour.GetPooledVersion(reference.Object) != referenceVersion) reference = null;
            return reference;
        }
        set
        {
            reference = value;
            if (value != null) referenceVersion = PoolableBehaviour.GetPooledVersion(value.Object);
        }
    }
}

/// <summary>A reference that lists can store and reuse.</summary>
public interface PoolableHolder<T> where T : EngineObject
{
    [Living]
    T? Reference { get; set; }
}

public sealed class PoolableGameObjectReference : PoolableHolder<SceneObject>
{
    private PoolableGameObjectStructReference reference;

    [Living]
    public SceneObject? Reference
    {
        get => reference.Reference;
        set => reference.Reference = value;
    }
}

public sealed class PoolableReference<T> : PoolableHolder<T> where T : Component
{
    private PoolableStructReference<T> reference;

    [Living]
    public T? Reference
    {
        get => reference.Reference;
        set => reference.Reference = value;
    }
}
