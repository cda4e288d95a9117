using System.Collections;

namespace Quellmarch.Engine.Content;

/// <summary>
/// Finds everything that content names in fields and constants marked with <see cref="NameOfAttribute"/>: in objects, and in all
/// templates and data assets that they refer to. Each of those is searched once.
/// </summary>
/// <param name="named">Receives the kind and the name.</param>
/// <param name="enters">Receives each data asset, and returns whether to search its fields.</param>
public sealed class NameSearch(Action<string, string> named, Func<DataAsset, bool> enters)
{
    private static readonly Dictionary<Type, (string Kind, string Value)[]> constantsByType = [];

    private readonly HashSet<object> seen = new(ReferenceEqualityComparer.Instance);

    /// <summary>Searches all objects in the running scenes, including inactive ones.</summary>
    public void LookThroughScenes()
    {
        var roots = new List<SceneObject>();
        SceneIndex.Roots(roots);
        foreach (var root in roots) LookThrough(root);
    }

    public void LookThrough(Template template)
    {
        if (seen.Add(template)) LookThrough(template.Root);
    }

    public void LookThrough(Component component) => LookThroughFields(component);

    private void LookThrough(SceneObject o)
    {
        foreach (var component in o.Components) LookThroughFields(component);
        for (var i = 0; i < o.Transform.ChildCount; i++) LookThrough(o.Transform.Child(i).Object);
    }

    private void LookThroughFields(object owner)
    {
        var type = owner.GetType();
        if (!constantsByType.TryGetValue(type, out var constants)) constantsByType[type] = constants = [.. NameOfAttribute.ConstantsOf(type)];
        foreach (var (kind, value) in constants) named(kind, value);
        foreach (var field in AuthoredField.Of(type))
            if (field.LeadsOn) Follow(field.Get(owner), field.NameOf);
    }

    private void Follow(object? value, string? kind)
    {
        switch (value)
        {
            case null or IEngineObject: break; // it is in the same tree
            case string name:
                if (kind != null && name.Length > 0) named(kind, name);
                break;
            case Template template:
                LookThrough(template);
                break;
            case IList list:
                if (AuthoredField.ElementOf(list.GetType()) is { IsPrimitive: false })
                    foreach (var item in list) Follow(item, kind);
                break;
            default:
                if (value is IAsset and not DataAsset || value is not ValueType && !seen.Add(value) || value is DataAsset asset && !enters(asset)) break;
                LookThroughFields(value);
                break;
        }
    }
}
