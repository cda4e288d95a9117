using System.Collections;
using System.Reflection;

namespace Quellmarch.Engine.Content;

/// <summary>Sets the fields of components, data assets and records to the values from content.</summary>
internal sealed class FieldReader(ContentLibrary library)
{
    /// <summary>Marks a value that could not be read and was reported.</summary>
    private static readonly object unreadable = new();

    /// <summary>Keys that describe the entry itself. A field with one of these names is written with a leading underscore.</summary>
    private static readonly string[] entryKeys = ["type", "id", "enabled", "remove", "before", "extends"];

    private readonly ReferenceReader references = new(library);

    /// <param name="isEntry">Whether the record also holds the keys of an entry.</param>
    public void Fill(object owner, ContentNode record, FieldPlace place, bool isEntry)
    {
        var fields = AuthoredField.Of(owner.GetType());
        foreach (var (key, node) in record.Members)
        {
            if (isEntry && entryKeys.Contains(key)) continue;
            var name = isEntry && key[0] == '_' && entryKeys.Contains(key[1..]) ? key[1..] : key;
            var field = Array.FindLast(fields, f => f.Key == name);
            if (field == null)
            {
                Report(node, place.In(key), $"{owner.GetType().Name} has no such field{Suggest(fields, key)}");
                continue;
            }
            try
            {
                var value = Read(node, field.Type, field.Get(owner), place.In(key));
                if (value == unreadable) continue;
                field.Set(owner, value);
            }
            catch (Exception e) // a damaged picture, a record that can't be created: the other fields are still good
            {
                Report(node, place.In(key), e.Message);
                continue;
            }
            if (library.IsCheck && field.NameOf != null) CheckNames(node, field.NameOf, place.In(key));
            if (library.IsCheck && field.Carries != null) CheckTemplates(node, field.Carries, place.In(key));
        }
        Complete(owner, fields, record, place);
    }

    // Missing lists become empty. A missing reference is a mistake unless its type allows null.
    private void Complete(object owner, AuthoredField[] fields, ContentNode record, FieldPlace place)
    {
        foreach (var field in fields)
        {
            if (field.Type.IsValueType) continue;
            if (AuthoredField.ElementOf(field.Type) is { } element)
            {
                if (field.Get(owner) == null) field.Set(owner, field.Type.IsArray ? Array.CreateInstance(element, 0) : Activator.CreateInstance(field.Type));
            }
            else if (library.IsCheck && field.IsRequired && !place.IsAbstract
                && record[field.Key] is null or { Kind: NodeKind.Nothing } && field.Get(owner) == null)
                Report(record, place.In(field.Key), $"must be set ({field.Type.Name})");
        }
    }

    private object? Read(ContentNode node, Type type, object? existing, FieldPlace place)
    {
        if (Nullable.GetUnderlyingType(type) is { } inner)
        {
            if (node.Kind == NodeKind.Nothing) return null;
            type = inner;
        }
        if (node.Kind == NodeKind.Nothing && !type.IsValueType) return null;
        if (ContentNames.CanFind(type) && node.Kind == NodeKind.Text)
            return ContentNames.TryFind(type, node.Text, library.IsCheck, out var found)
                ? found : Wrong(node, place, $"there is no {type.Name} \"{node.Text}\"");
        if (ValueReader.Knows(type)) return ValueReader.Read(node, type) ?? Wrong(node, place, $"{ValueReader.Describe(type)} belongs here, not {node}");
        if (AuthoredField.ElementOf(type) is { } element) return ReadList(node, type, element, existing as IList, place);
        if (type == typeof(MethodReference)) return ReadMethod(InFull(node), place) ?? unreadable;
        if (!typeof(IEngineObject).IsAssignableFrom(type) && !typeof(IAsset).IsAssignableFrom(type))
        {
            if (node.Kind == NodeKind.Record) return ReadRecord(node, type, existing, place);
            if (!type.IsAbstract && ContentTypes.FirstKey(type) is { } first) return ReadRecord(node.NewRecord((first, node)), type, existing, place);
        }
        if (node.Kind == NodeKind.Text) return references.Find(node, type, place) ?? unreadable;
        return Wrong(node, place, $"{ReferenceReader.Describe(type)} belongs here, not {node}");
    }

    private object ReadList(ContentNode node, Type type, Type element, IList? existing, FieldPlace place)
    {
        if (node.Kind != NodeKind.List) return Wrong(node, place, $"a list belongs here, not {node}");
        var items = new List<object?>();
        for (var i = 0; i < node.Items.Count; i++)
        {
            var item = Read(node.Items[i], element, null, place.In($"[{i}]"));
            if (item != unreadable) items.Add(item);
        }
        var list = type.IsArray ? Array.CreateInstance(element, items.Count) : existing ?? (IList)Activator.CreateInstance(type)!;
        if (!type.IsArray) list.Clear();
        for (var i = 0; i < items.Count; i++)
        {
            if (type.IsArray) list[i] = items[i];
            else list.Add(items[i]);
        }
        return list;
    }

    private object ReadRecord(ContentNode node, Type type, object? existing, FieldPlace place)
    {
        var takesType = type.IsAbstract || type.IsInterface;
        if (takesType)
        {
            if (node.TextOf("type") is not { } name) return Wrong(node, place, $"this {type.Name} needs its type");
            if (ContentTypes.Find(name, type) is not { } found) return Wrong(node, place, $"there is no {type.Name} \"{name}\"");
            type = found;
        }
        if (existing == null || existing.GetType() != type)
            existing = type.IsValueType ? Activator.CreateInstance(type)! : Copiers.Find(type)?.Make() ?? Activator.CreateInstance(type, nonPublic: true)!;
        Fill(existing, node, place, isEntry: takesType);
        return existing;
    }

    /// <summary>A method may also be written as "Object:Component.Method", or as a list of that and its argument.</summary>
    private static ContentNode InFull(ContentNode node)
    {
        var (name, argument) = node is { Kind: NodeKind.List, Items.Count: 2 } ? (node.Items[0], node.Items[1]) : (node, null);
        var dot = name.Text.LastIndexOf('.');
        var colon = dot < 0 ? -1 : name.Text.LastIndexOf(':', dot);
        if (colon < 0) return node;
        var full = name.NewRecord(
            ("object", name.NewText(name.Text[..colon])), ("component", name.NewText(name.Text[(colon + 1)..dot])),
            ("method", name.NewText(name.Text[(dot + 1)..])), ("argument", argument));
        full.SetLevels(node.Levels);
        return full;
    }

    private MethodReference? ReadMethod(ContentNode node, FieldPlace place)
    {
        if (node.Kind != NodeKind.Record || node.TextOf("component") is not { } component || node.TextOf("method") is not { } name)
        {
            Report(node, place, "a method is written as \"Object:Component.Method\", or as a list of that and its argument");
            return null;
        }
        var path = new ContentNode(node.File, node.Line, NodeKind.Text) { Text = $"{node.TextOf("object") ?? "."}:{component}" };
        path.SetLevels((node["object"] ?? node).Levels);
        if (references.Find(path, typeof(Component), place) is not Component target) return null;

        var reference = new MethodReference { Target = target };
        var takes = node["argument"] != null ? 1 : 0;
        var methods = BoundMethod.Find(target.GetType(), name, takes == 1);
        foreach (var method in methods.Where(m => BoundMethod.ArgumentsOf(m).Length == takes))
        {
            if (BoundMethod.Of(method) is not { } bound) continue;
            reference.Method = bound;
            if (takes == 0) return reference;
            var parameter = BoundMethod.ArgumentsOf(method)[0];
            var argument = Read(node["argument"]!, parameter.ParameterType, null, place.In("argument"));
            if (argument == unreadable) return null;
            if (library.IsCheck && parameter.GetCustomAttribute<NameOfAttribute>() is { } names)
                CheckNames(node["argument"]!, names.Kind, place.In("argument"));
            reference.Take(argument);
            return reference;
        }
        Report(node, place, methods.Length == 0
            ? $"{component} has no public method \"{name}\""
            : $"{component}.{name} can't be called from content with {(takes == 0 ? "no argument" : "one argument")}");
        return null;
    }

    /// <summary>Checks the names by which a class looks for things.</summary>
    public void CheckConstants(Type type, ContentNode record, FieldPlace place)
    {
        foreach (var (kind, value) in NameOfAttribute.ConstantsOf(type)) CheckNames(record.NewText(value), kind, place);
    }

    private void CheckNames(ContentNode node, string kind, FieldPlace place)
    {
        foreach (var name in node.Kind == NodeKind.List ? node.Items : [node])
            if (name.Kind == NodeKind.Text && !Exists(kind, name.Text, place)) Report(name, place, $"there is no {kind} \"{name.Text}\"");
    }

    private void CheckTemplates(ContentNode node, Type component, FieldPlace place)
    {
        foreach (var name in node.Kind == NodeKind.List ? node.Items : [node])
            if (name.Kind == NodeKind.Text && !library.Carries(name.Text, component)) Report(name, place, $"the template {name} has no {component.Name}");
    }

    // Objects are looked up in the same scene; a template can't know which scene it will be in.
    private static bool Exists(string kind, string name, FieldPlace place) => kind == NameOfAttribute.SceneObject
        ? name.Length == 0 || place.Tree is not { IsScene: true } scene || scene.Knows(name)
        : ContentNames.Exists(kind, name);

    private static string Suggest(AuthoredField[] fields, string key)
    {
        var close = Array.Find(fields, f => string.Equals(f.Key, key.Trim('_'), StringComparison.OrdinalIgnoreCase));
        return close == null ? "" : $"; did you mean \"{close.Key}\"?";
    }

    private object Wrong(ContentNode node, FieldPlace place, string message)
    {
        Report(node, place, message);
        return unreadable;
    }

    private void Report(ContentNode node, FieldPlace place, string message) =>
        library.Report(place.Problem(node, message));
}
