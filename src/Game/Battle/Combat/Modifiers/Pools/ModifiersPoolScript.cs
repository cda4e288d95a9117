namespace Quellmarch.Combat;

/// <summary>The idle modifiers of a scene, which are destroyed with it.</summary>
public sealed class ModifiersPoolScript : Component, ModifiersPool
{
    private readonly Dictionary<Type, ModifierPool> modifiersPool = [];

    public ModifierPool GetModifierPool<T>() where T : Modifier, new()
    {
        if (!modifiersPool.TryGetValue(typeof(T), out var pool)) modifiersPool[typeof(T)] = pool = new ModifierPool(static () => new T());
        return pool;
    }

    /// <summary>Null if the class isn't a modifier.</summary>
    public ModifierPool? GetModifierPool(Type modifierType)
    {
        if (modifiersPool.TryGetValue(modifierType, out var pool)) return pool;
        if (!ModifiersPoolSingleton.IsModifier(modifierType)) return null;
        return modifiersPool[modifierType] = new ModifierPool(() => (Modifier)Activator.CreateInstance(modifierType)!);
    }

    public T Spawn<T>() where T : Modifier, new() => (T)GetModifierPool<T>().Get();

    public Modifier? Spawn(Type modifierType) => GetModifierPool(modifierType)?.Get();

    public void Destroy(Modifier? m)
    {
        if (m == null || !modifiersPool.TryGetValue(m.GetType(), out var pool)) return;
        pool.Put(m);
        m.Identifier = null;
    }

    protected override void OnDestroy() => modifiersPool.Clear();
}
