namespace Quellmarch.Combat;

/// <summary>The idle modifiers of one class. The one that has been idle longest goes first.</summary>
public class ModifierPool(Func<Modifier> modifierFactory)
{
    private readonly Queue<Modifier> _pooledModifiers = [];

    public int PooledObjectsCount => _pooledModifiers.Count;

    public Modifier Get()
    {
        if (!_pooledModifiers.TryDequeue(out var modifier)) return modifierFactory();
        modifier.IsPooled = false;
        return modifier;
    }

    /// <summary>Once for each use: two users must never share one.</summary>
    public void Put(Modifier t)
    {
        if (t.IsPooled) return;
        t.IsPooled = true;
        _pooledModifiers.Enqueue(t);
    }

    public void Clear() => _pooledModifiers.Clear();
}
