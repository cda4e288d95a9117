namespace Quellmarch.Engine.Content;

/// <summary>Reads the description of a tree and merges it into the one it extends: entries with the same type, id or name are joined.</summary>
internal sealed class EntryReader(ContentLibrary library)
{
    private static readonly string[] keys =
        ["extends", "abstract", "name", "tag", "layer", "active", "position", "angle", "scale", "components", "children", "remove", "before"];

    /// <param name="levels">How deep the object is in its file.</param>
    /// <param name="template">The path of the template that this describes, if it is one.</param>
    public ObjectEntry Read(ContentNode node, ObjectEntry? inherited, string defaultName, int levels, string? template = null)
    {
        if (node.Kind != NodeKind.Record)
        {
            Report(node, defaultName, "", $"an object belongs here, not {node}");
            return inherited ?? new ObjectEntry(defaultName, node);
        }
        var name = node.TextOf("name") ?? inherited?.Name ?? defaultName;
        if (node["extends"] is { } extends)
        {
            if (inherited != null) Report(extends, name, "extends", "the object is inherited already");
            else inherited = library.Entry(extends, name);
        }
        foreach (var (key, value) in node.Members)
            if (!keys.Contains(key)) Report(value, name, key, "unknown key of an object");

        var settings = new ContentNode(node.File, node.Line, NodeKind.Record);
        settings.Members.AddRange(node.Members.Where(m => m.Key is "tag" or "layer" or "active" or "position" or "angle" or "scale"));
        return new ObjectEntry(name, ContentNode.Join(inherited?.Settings, settings))
        {
            IsAbstract = node["abstract"] is { Flag: true },
            MadeFrom = template == null ? inherited?.MadeFrom : [template, .. inherited?.MadeFrom ?? []],
            Components = ReadComponents(node, inherited, name, levels),
            Children = ReadChildren(node, inherited, name, levels),
        };
    }

    private List<ComponentEntry> ReadComponents(ContentNode node, ObjectEntry? inherited, string name, int levels)
    {
        var all = new List<ComponentEntry>(inherited?.Components ?? []);
        var own = new HashSet<ComponentEntry>(ReferenceEqualityComparer.Instance);
        foreach (var item in Items(node, "components", name))
        {
            item.SetLevels(levels);
            var (type, id) = (item.TextOf("type"), item.TextOf("id"));
            var matches = all.FindAll(c => (type == null || c.Type == type) && (id == null || c.Id == id) && (type ?? id) != null);
            if (matches.Count > 1)
            {
                Report(item, name, "", $"there are {matches.Count} components \"{type}\": say which by its id");
                continue;
            }
            var match = matches.FirstOrDefault();
            if (match != null && own.Contains(match))
            {
                Report(item, name, "", $"{match} stands here twice; two of a type need ids");
                continue;
            }
            if (IsRemoval(item))
            {
                if (match == null) Report(item, name, "", $"there is no {type ?? id} to remove");
                else all.Remove(match);
                continue;
            }
            if (match == null && type == null)
            {
                Report(item, name, "", "a component needs its type");
                continue;
            }
            var entry = match == null
                ? new ComponentEntry(type!, id, item)
                : match with { Fields = ContentNode.Join(match.Fields, item) };
            own.Add(entry);
            Put(all, match, entry, item, name, c => c.ToString() == item.TextOf("before") || c.Type == item.TextOf("before"));
        }
        return all;
    }

    private List<ObjectEntry> ReadChildren(ContentNode node, ObjectEntry? inherited, string name, int levels)
    {
        var all = new List<ObjectEntry>(inherited?.Children ?? []);
        var waiting = new List<ObjectEntry>(all); // each can be addressed once; further entries with that name are new
        foreach (var item in Items(node, "children", name))
        {
            var match = item.TextOf("name") is { } childName ? waiting.Find(c => c.Name == childName) : null;
            if (match != null) waiting.Remove(match);
            if (IsRemoval(item))
            {
                if (match == null) Report(item, name, "", $"there is no child \"{item.TextOf("name")}\" to remove");
                else all.Remove(match);
                continue;
            }
            if (match == null && item.TextOf("name") == null && item["extends"] == null) Report(item, name, "", "a child needs its name");
            var entry = Read(item, match, item.TextOf("extends")?.Split('/')[^1] ?? "", levels + 1);
            Put(all, match, entry, item, name, c => c.Name == item.TextOf("before"));
        }
        return all;
    }

    /// <summary>Puts the entry in the place of the one it overrides, before the one it names, or at the end.</summary>
    private void Put<T>(List<T> all, T? match, T entry, ContentNode item, string name, Predicate<T> isNext) where T : class
    {
        var at = match == null ? all.Count : all.IndexOf(match);
        if (match != null) all.RemoveAt(at);
        if (item["before"] is { } before)
        {
            var next = all.FindIndex(isNext);
            if (next < 0) Report(before, name, "before", $"there is no {before} here");
            else at = next;
        }
        all.Insert(at, entry);
    }

    private List<ContentNode> Items(ContentNode node, string key, string name)
    {
        if (node[key] is not { } list) return [];
        if (list.Kind != NodeKind.List) Report(list, name, key, $"a list belongs here, not {list}");
        foreach (var item in list.Items.Where(i => i.Kind != NodeKind.Record)) Report(item, name, key, $"a record belongs here, not {item}");
        return list.Items.FindAll(i => i.Kind == NodeKind.Record);
    }

    private static bool IsRemoval(ContentNode item) => item["remove"] is { Flag: true };

    private void Report(ContentNode at, string name, string field, string message) => library.Report(at.Problem(name, field, message));
}
