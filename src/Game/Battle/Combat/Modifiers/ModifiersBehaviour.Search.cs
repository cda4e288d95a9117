namespace Quellmarch.Combat;

// Searching by class only finds modifiers of exactly that class.
public sealed partial class ModifiersBehaviour
{
    /// <summary>Also finds a modifier that is waiting to be added.</summary>
    public Modifier? GetModifier(string? identifier) =>
        identifier == null ? null : Find(modifiers, identifier) ?? Find(addModifiers, identifier);

    public Modifier? GetModifier(Type t)
    {
        foreach (var modifier in modifiers)
            if (modifier.IsKindOfModifier(t)) return modifier;
        return null;
    }

    public T? GetModifier<T>() where T : Modifier => GetModifier(typeof(T)) as T;

    public List<Modifier> CollectAllModifiers(List<Modifier> modifiersList)
    {
        modifiersList.AddRange(modifiers);
        return modifiersList;
    }

    public List<Modifier> CollectModifiers<T>(List<Modifier> modifiersList) where T : Modifier => CollectModifiers(typeof(T), modifiersList);

    public List<Modifier> CollectModifiers(Type t, List<Modifier> modifiersList)
    {
        foreach (var modifier in modifiers)
            if (modifier.IsKindOfModifier(t)) modifiersList.Add(modifier);
        return modifiersList;
    }

    private static Modifier? Find(List<Modifier> among, string identifier)
    {
        foreach (var modifier in among)
            if (modifier.Identifier == identifier) return modifier;
        return null;
    }
}
