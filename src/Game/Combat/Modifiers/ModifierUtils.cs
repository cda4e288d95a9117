using Quellmarch.Engine;

namespace Quellmarch.Combat;

/// <summary>
/// How everybody puts a modifier on a unit: the one of that name is renewed, or a new one is added, at once. The callback
/// configures it. The answer is null only for a unit that takes no modifiers at all, not for one that refuses this one.
/// </summary>
public static class ModifierUtils
{
    /// <summary>Without a name, the first modifier of that class is renewed.</summary>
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
