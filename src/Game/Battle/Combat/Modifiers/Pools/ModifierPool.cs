namespace Quellmarch.Combat;

/// <summary>The idle modifiers of one class. The one that has been idle longest is used first.</summary>
public sealed class ModifierPool(Func<Modifier> modifierFactory)
{
    private readonly Queue<Modifier> pooledModifiers = [];

    public int PooledObjectsCount => pooledModifiers.Count;

    public Modifier Get()
    {
        if (!pooledModifiers.TryDequeue(out var modifier)) return modifierFactory();
        modifier.IsPooled = false;
        return modifier;
    }

    /// <summary>Must only be called once per use, so that a modifier is never shared.</summary>
    public void Put(Modifier t)
    {
        if (t.IsPooled) return;
        t.IsPooled = true;
        pooledModifiers.Enqueue(t);
    }

    public void Clear() => pooledModifiers.Clear();
}
