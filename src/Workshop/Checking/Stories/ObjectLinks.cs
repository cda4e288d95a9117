using System.Reflection;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds what a component refers to: in its fields, in lists in these fields, and through the methods that it calls.</summary>
internal static class ObjectLinks
{
    private static readonly Dictionary<Type, FieldInfo[]> fieldsByType = [];

    public static IEnumerable<EngineObject> From(Component component)
    {
        if (component is StateAnimator animator)
            return animator.States.SelectMany(state => state.Calls).Select(call => call.Method?.Target).OfType<EngineObject>();
        return FieldsOf(component.GetType()).SelectMany(field => In(field.GetValue(component)));
    }

    private static IEnumerable<EngineObject> In(object? value) => value switch
    {
        EngineObject o => [o],
        MethodReference { Target: { } target } => [target],
        IEnumerable<EngineObject> several => several,
        _ => [],
    };

    // The fields of the engine's own base classes lead to the component's own object.
    private static FieldInfo[] FieldsOf(Type type)
    {
        if (fieldsByType.TryGetValue(type, out var known)) return known;
        var fields = new List<FieldInfo>();
        for (Type? t = type; t != null && t != typeof(Component); t = t.BaseType)
            fields.AddRange(t.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly));
        return fieldsByType[type] = [.. fields.Where(field => field.IsPublic || field.IsDefined(typeof(AuthoredAttribute)))];
    }
}
