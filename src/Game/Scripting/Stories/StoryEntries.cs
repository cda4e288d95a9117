using System.Reflection;
using Quellmarch.Engine.Content;

namespace Quellmarch.Scripting;

/// <summary>Writes what stands in the lists of a story anew as components: <c>{ "Wait": 5 }</c> is a TriggerWaitAction whose time is 5.</summary>
internal sealed class StoryEntries(Action<ContentProblem> report)
{
    public int Problems { get; private set; }

    public void Report(ContentNode at, string name, string message)
    {
        Problems++;
        report(new ContentProblem(at.File, at.Line, name, "", message));
    }

    /// <summary>An entry of its own needs no list.</summary>
    public static List<ContentNode> Items(ContentNode? node) => node == null ? [] : node.Kind == NodeKind.List ? node.Items : [node];

    /// <summary>An object for each condition or action, which also holds those that belong to it.</summary>
    public List<ContentNode> Objects(ContentNode? entries, Type kind, string place)
    {
        var objects = new List<ContentNode>();
        foreach (var entry in Items(entries))
        {
            if (Find(entry, kind, place) is not var (type, name)) continue;
            var inner = type.GetCustomAttribute<TakesEntriesAttribute>();
            var children = inner == null ? [] : Objects(entry[name], inner.Kind, place);
            foreach (var (key, child) in (ReadOnlySpan<(string, string)>)[("then", "Then"), ("else", "Else")])
                if (inner != null && entry[key] is { } branch)
                    children.Add(branch.NewRecord(("name", branch.NewText(child)), ("children", branch.NewList(Objects(branch, kind, place)))));
            var component = Component(entry, type, name, inner == null ? [] : [name, "then", "else"]);
            objects.Add(entry.NewRecord(("name", entry.NewText(name)), ("components", entry.NewList(component)), ("children", entry.NewList(children))));
        }
        return objects;
    }

    /// <summary>What raises an event: components of one object.</summary>
    public List<ContentNode> Detectors(ContentNode? entries, bool isOff, string place)
    {
        var components = new List<ContentNode>();
        foreach (var entry in Items(entries))
        {
            if (Find(entry, typeof(Trigger), place) is not var (type, name)) continue;
            var component = Component(entry, type, name, []);
            component.Members.Add(("id", entry.NewText($"{components.Count + 1}")));
            if (isOff && component["enabled"] == null) component.Members.Add(("enabled", entry.NewFlag(false)));
            components.Add(component);
        }
        return components;
    }

    private (Type Type, string Name)? Find(ContentNode entry, Type kind, string place)
    {
        var name = entry.Kind == NodeKind.Record && entry.Members.Count > 0 ? entry.Members[0].Key : entry.Text;
        var ending = kind == typeof(TriggerAction) ? "Action" : kind == typeof(TriggerCondition) ? "Condition" : "";
        foreach (var full in (ReadOnlySpan<string>)[$"Trigger{name}{ending}", $"{name}Trigger", $"Trigger{name}", name])
            if (ContentTypes.Find(full, kind) is { } type) return (type, name);
        Report(entry, place, $"there is no {kind.Name} \"{name}\"");
        return null;
    }

    // The first key is the class, so "type" and "id" are free to be fields.
    private static ContentNode Component(ContentNode entry, Type type, string name, string[] without)
    {
        var component = entry.NewRecord(("type", entry.NewText(type.Name)));
        foreach (var (key, value) in entry.Members)
        {
            if (without.Contains(key) || key == name && value.Kind == NodeKind.Nothing) continue;
            var field = key == name ? ContentTypes.FirstKey(type) ?? key : key;
            component.Members.Add((field is "type" or "id" ? "_" + field : field, value));
        }
        return component;
    }
}
