namespace Quellmarch.Combat;

/// <summary>The idle modifiers of one class. The one that has been idle longest goes first.</summary>
public class ModifierPool(Func<Modifier> modifierFactory)
{
    private readonly Queue<Modifier> pooledModifiers = [];

    public int PooledObjectsCount => pooledModifiers.Count;

    public Modifier Get()
    {
        if (!pooledModifiers.TryDequeue(out var modifier)) return modifierFactory();
        modifier.IsPooled = false;
        return modifier;
    }

    /// <summary>Once for each use: two users must never share one.</summary>
    public void Put(Modifier t)
    {
        if (t.IsPooled) return;
        t.IsPooled = true;
        pooledModifiers.Enqueue(t);
    }

    public void Clear() => pooledModifiers.Clear();
}
