using System.Reflection;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Scripting;

/// <summary>Turns the entries in a story's lists into components: <c>{ "Wait": 5 }</c> becomes a TriggerWaitAction with a time of 5.</summary>
internal sealed class StoryEntries(Action<ContentProblem> report)
{
    /// <summary>Returns one condition. If the story has several, all of them must hold.</summary>
    public List<ContentNode> Conditions(ContentNode? entries, string place) => Objects(
        entries is { Kind: NodeKind.List } all ? all.NewRecord(("And", all)) : entries, typeof(TriggerCondition), place);

    /// <summary>Creates an object for each condition or action. The entries that belong to it become its children.</summary>
    public List<ContentNode> Objects(ContentNode? entries, Type kind, string place)
    {
        var objects = new List<ContentNode>();
        foreach (var entry in StoryNodes.Items(entries))
        {
            if (Find(entry, kind, place) is var (type, name)) objects.Add(Object(entry, type, name, kind, place));
            // No one knows what this condition asks, so whatever depends on it never happens.
            else if (kind == typeof(TriggerCondition))
                objects.Add(entry.NewObject("Unreadable", [entry.NewComponent(nameof(TriggerTrueCondition), ("enabled", entry.NewFlag(false)))]));
        }
        return objects;
    }

    /// <summary>The components that raise an event, all on one object.</summary>
    public List<ContentNode> Detectors(ContentNode? entries, bool isOff, string place)
    {
        var components = new List<ContentNode>();
        foreach (var entry in StoryNodes.Items(entries))
        {
            if (Find(entry, typeof(Trigger), place) is not var (type, name)) continue;
            var component = Component(entry, type, name, []);
            component.Members.Add(("id", entry.NewText($"{components.Count + 1}")));
            if (isOff && component["enabled"] == null) component.Members.Add(("enabled", entry.NewFlag(false)));
            components.Add(component);
        }
        return components;
    }

    private ContentNode Object(ContentNode entry, Type type, string name, Type kind, string place)
    {
        if (type.GetCustomAttribute<TakesEntriesAttribute>() is not { } inner) return entry.NewObject(name, [Component(entry, type, name, [])]);
        var children = inner.One ? Conditions(entry[name], place) : Objects(entry[name], inner.Kind, place);
        foreach (var (key, child) in (ReadOnlySpan<(string, string)>)[("then", "Then"), ("else", "Else")])
            if (entry[key] is { } branch) children.Add(branch.NewObject(child, [], Objects(branch, kind, place)));
        return entry.NewObject(name, [Component(entry, type, name, [name, "then", "else"])], children);
    }

    private (Type Type, string Name)? Find(ContentNode entry, Type kind, string place)
    {
        var name = entry.Kind == NodeKind.Record && entry.Members.Count > 0 ? entry.Members[0].Key : entry.Text;
        var ending = kind == typeof(TriggerAction) ? "Action" : kind == typeof(TriggerCondition) ? "Condition" : "";
        foreach (var full in (ReadOnlySpan<string>)[$"Trigger{name}{ending}", $"{name}Trigger", $"Trigger{name}", name])
            if (ContentTypes.Find(full, kind) is { } type) return (type, name);
        report(entry.Problem(place, "", $"there is no {kind.Name} \"{name}\""));
        return null;
    }

    // The first key is the class, so that "type" and "id" can still be used as fields.
    private static ContentNode Component(ContentNode entry, Type type, string name, string[] without)
    {
        var component = entry.NewComponent(type.Name);
        foreach (var (key, value) in entry.Members)
        {
            if (without.Contains(key) || key == name && value.Kind == NodeKind.Nothing) continue;
            var field = key == name ? ContentTypes.FirstKey(type) ?? key : key;
            component.Members.Add((field is "type" or "id" ? "_" + field : field, value));
        }
        return component;
    }
}
