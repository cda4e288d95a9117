namespace Quellmarch.Foundation;

/// <summary>Pooled objects up to a maximum, such as the minions that a boss can have at the same time.</summary>
public interface LimitedPoolableReferences
{
    int Maximum { get; set; }
    bool IsAtMaximum();
    int GetAvailable();
    int GetStored();
    void Add(SceneObject item);
    SceneObject? Get(int index);
    void Clear();
}

public sealed class LimitedPoolableReferencesList : LimitedPoolableReferences
{
    private readonly PoolableGameObjectReferenceList poolableList = new();

    public int Maximum { get; set; }

    /// <summary>Also true if the maximum was lowered below the current number.</summary>
    public bool IsAtMaximum() => GetStored() >= Maximum;

    public int GetAvailable() => Math.Max(0, Maximum - GetStored());

    /// <summary>The number of objects that are still alive. It moves them to the front and keeps their order.</summary>
    public int GetStored()
    {
        poolableList.RemoveUnreferenced();
        return poolableList.Count;
    }

    /// <summary>Does nothing if the maximum is reached.</summary>
    public void Add(SceneObject item)
    {
        if (!IsAtMaximum()) poolableList.Add(item);
    }

    public SceneObject? Get(int index) => poolableList.Get(index);

    public void Clear() => poolableList.Clear();
}
