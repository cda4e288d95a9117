namespace Quellmarch.Combat;

/// <summary>
/// The pool of the running scene. A stage creates it before its units and removes it after them. Without a pool, each modifier is
/// newly created.
/// </summary>
public static class ModifiersPoolSingleton
{
    private const string PoolName = "~ModifiersPool";

    private static readonly List<ModifiersBehaviour> units = [];

    private static SceneObject? modifiersPoolObject;
    private static ModifiersPool? modifiersPool;

    // The pool is destroyed with its scene, even if nothing else removes it.
    private static ModifiersPool? Pool => modifiersPoolObject == null ? null : modifiersPool;

    public static void Init()
    {
        if (Pool != null) return;
        modifiersPoolObject = GameObjectExtensions.FindOrCreate(PoolName);
        modifiersPool = modifiersPoolObject.Get<ModifiersPool>() ?? modifiersPoolObject.Add<ModifiersPoolScript>();
    }

    public static void Destroy()
    {
        if (modifiersPoolObject != null) modifiersPoolObject.Destroy();
        modifiersPoolObject = null;
        modifiersPool = null;
    }

    public static T Spawn<T>() where T : Modifier, new() => Pool is { } pool ? pool.Spawn<T>() : new T();

    /// <summary>Null if the class isn't a modifier.</summary>
    public static Modifier? Spawn(Type modifierType) =>
        Pool is { } pool ? pool.Spawn(modifierType) : IsModifier(modifierType) ? (Modifier)Activator.CreateInstance(modifierType)! : null;

    public static void Destroy(Modifier? m) => Pool?.Destroy(m);

    /// <summary>Has to be called when the scene is about to end. From then on, its units receive no modifiers.</summary>
    public static void DisableAllModifiers()
    {
        units.Clear();
        SceneObject.FindAll(units);
        foreach (var unit in units) unit.CanReceiveModifier = false;
        units.Clear();
    }

    internal static bool IsModifier(Type type) => typeof(Modifier).IsAssignableFrom(type) && !type.IsAbstract;
}
