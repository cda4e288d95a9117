namespace Quellmarch.Combat;

/// <summary>Creates modifiers and takes them back.</summary>
public interface ModifiersPool
{
    T Spawn<T>() where T : Modifier, new();

    /// <summary>Null if the class isn't a modifier.</summary>
    Modifier? Spawn(Type modifierType);

    /// <summary>Takes a modifier back. Does nothing if it has already been returned.</summary>
    void Destroy(Modifier? m);
}

/// <summary>Always uses the pool of the current scene.</summary>
public sealed class ModifiersPoolFromSingleton : ModifiersPool
{
    public T Spawn<T>() where T : Modifier, new() => ModifiersPoolSingleton.Spawn<T>();

    public Modifier? Spawn(Type modifierType) => ModifiersPoolSingleton.Spawn(modifierType);

    public void Destroy(Modifier? m) => ModifiersPoolSingleton.Destroy(m);
}
