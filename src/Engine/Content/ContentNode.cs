namespace Quellmarch.Engine.Content;

internal enum NodeKind { Nothing, Flag, Number, Text, List, Record }

/// <summary>A value as it stands in a content file, with the place to name when something is wrong with it.</summary>
internal sealed class ContentNode(string file, int line, NodeKind kind)
{
    public string File { get; } = file;
    public int Line { get; } = line;
    public NodeKind Kind { get; } = kind;

    public string Text { get; init; } = "";
    public double Number { get; init; }
    public bool Flag { get; init; }
    public List<ContentNode> Items { get; } = [];
    public List<(string Key, ContentNode Value)> Members { get; } = [];

    /// <summary>How many parents above the object that holds it the paths begin: at the root of the file's own tree.</summary>
    public int Levels { get; private set; }

    public ContentNode? this[string key]
    {
        get
        {
            foreach (var member in Members)
                if (member.Key == key) return member.Value;
            return null;
        }
    }

    public string? TextOf(string key) => this[key] is { Kind: NodeKind.Text } node ? node.Text : null;

    public void SetLevels(int levels)
    {
        Levels = levels;
        foreach (var item in Items) item.SetLevels(levels);
        foreach (var (_, value) in Members) value.SetLevels(levels);
    }

    /// <summary>What a later file says replaces what an earlier one said; records are joined field by field.</summary>
    public static ContentNode Join(ContentNode? earlier, ContentNode later)
    {
        if (earlier is not { Kind: NodeKind.Record } || later.Kind != NodeKind.Record) return later;
        if (later["type"] is { } type && type.Text != earlier.TextOf("type")) return later;
        var joined = new ContentNode(later.File, later.Line, NodeKind.Record) { Levels = later.Levels };
        foreach (var (key, value) in earlier.Members)
            joined.Members.Add((key, later[key] is { } replacing ? Join(value, replacing) : value));
        foreach (var (key, value) in later.Members)
            if (earlier[key] == null) joined.Members.Add((key, value));
        return joined;
    }

    /// <summary>For messages.</summary>
    public override string ToString() => Kind switch
    {
        NodeKind.Nothing => "null",
        NodeKind.Flag => Flag ? "true" : "false",
        NodeKind.Number => Number.ToString(),
        NodeKind.Text => $"\"{Text}\"",
        NodeKind.List => "a list",
        _ => "a record",
    };
}
