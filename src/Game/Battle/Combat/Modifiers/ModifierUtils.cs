namespace Quellmarch.Combat;

/// <summary>
/// The standard way to apply a modifier to a unit. It immediately refreshes the one with this name or adds a new one, which the
/// callback configures. Only returns null if the unit can't receive any modifiers, not if it rejects this one.
/// </summary>
public static class ModifierUtils
{
    /// <summary>Without a name, refreshes the first modifier of this class.</summary>
    public static T? AddModifier<T>(ModifiersBehaviour? modifiers, string? identifier, Action<T>? actionConfigurator) where T : Modifier, new()
    {
        if (modifiers == null) return null;
        var modifier = identifier == null ? modifiers.GetModifier<T>() : modifiers.GetModifier(identifier) as T;
        if (modifier == null)
        {
            modifier = ModifiersPoolSingleton.Spawn<T>();
            modifier.Identifier = identifier;
        }
        actionConfigurator?.Invoke(modifier);
        modifiers.ApplyModifier(modifier);
        return modifier;
    }

    public static T? AddModifier<T>(SceneObject unit, string? identifier, Action<T>? actionConfigurator) where T : Modifier, new() =>
        AddModifier(unit.Get<ModifiersBehaviour>(), identifier, actionConfigurator);

    public static T? AddModifier<T>(SceneObject unit, Action<T>? actionConfigurator) where T : Modifier, new() =>
        AddModifier(unit, null, actionConfigurator);

    public static T? AddModifier<T>(SceneObject unit) where T : Modifier, new() => AddModifier<T>(unit, null, null);
}
