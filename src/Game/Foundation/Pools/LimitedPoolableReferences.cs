using Quellmarch.Engine;

namespace Quellmarch.Foundation;

/// <summary>Pooled objects up to a maximum: the minions that a boss may have at a time.</summary>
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

public class LimitedPoolableReferencesList : LimitedPoolableReferences
{
    private readonly PoolableGameObjectReferenceList poolableList = new();

    public int Maximum { get; set; }

    /// <summary>Also when the maximum was lowered below what is stored.</summary>
    public bool IsAtMaximum() => GetStored() >= Maximum;

    public int GetAvailable() => Math.Max(0, Maximum - GetStored());

    /// <summary>Objects that still live. They have the first numbers then, in the order in which they came.</summary>
    public int GetStored()
    {
        poolableList.RemoveUnreferenced();
        return poolableList.Count;
    }

    /// <summary>Does nothing at the maximum.</summary>
    public void Add(SceneObject item)
    {
        if (!IsAtMaximum()) poolableList.Add(item);
    }

    public SceneObject? Get(int index) => poolableList.Get(index);

    public void Clear() => poolableList.Clear();
}
