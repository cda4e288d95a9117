namespace Quellmarch.Combat;

/// <summary>Where modifiers come from and go back to.</summary>
public interface ModifiersPool
{
    T Spawn<T>() where T : Modifier, new();

    /// <summary>Null for a class that is no modifier.</summary>
    Modifier? Spawn(Type modifierType);

    /// <summary>Takes one back. What was taken back already is left alone.</summary>
    void Destroy(Modifier? m);
}

/// <summary>The pool of the scene, whichever that is.</summary>
public class ModifiersPoolFromSingleton : ModifiersPool
{
    public T Spawn<T>() where T : Modifier, new() => ModifiersPoolSingleton.Spawn<T>();

    public Modifier? Spawn(Type modifierType) => ModifiersPoolSingleton.Spawn(modifierType);

    public void Destroy(Modifier? m) => ModifiersPoolSingleton.Destroy(m);
}
