namespace Quellmarch.Engine.Content;

public enum NodeKind { Nothing, Flag, Number, Text, List, Record }

/// <summary>A value from a content file, with its position for error messages.</summary>
public sealed class ContentNode
{
    internal ContentNode(string file, int line, NodeKind kind) => (File, Line, Kind) = (file, line, kind);

    public string File { get; }
    public int Line { get; }
    public NodeKind Kind { get; }

    public string Text { get; init; } = "";
    public double Number { get; init; }
    public bool Flag { get; init; }
    public List<ContentNode> Items { get; } = [];
    public List<(string Key, ContentNode Value)> Members { get; } = [];

    /// <summary>How many levels above the object that holds this value its paths begin: at the root of the file's own tree.</summary>
    internal int Levels { get; private set; }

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

    /// <summary>A mistake on this line.</summary>
    /// <param name="place">The object or entry that it is about.</param>
    public ContentProblem Problem(string place, string field, string message) => new(File, Line, place, field, message);

    // For code that rewrites a file: messages about a new node give the line of this one.

    public ContentNode NewText(string text) => new(File, Line, NodeKind.Text) { Text = text };

    public ContentNode NewNumber(double number) => new(File, Line, NodeKind.Number) { Number = number };

    public ContentNode NewFlag(bool flag) => new(File, Line, NodeKind.Flag) { Flag = flag };

    public ContentNode NewList(params IEnumerable<ContentNode> items)
    {
        var list = new ContentNode(File, Line, NodeKind.List);
        list.Items.AddRange(items);
        return list;
    }

    /// <summary>Members without a value are left out.</summary>
    public ContentNode NewRecord(params IEnumerable<(string Key, ContentNode? Value)> members)
    {
        var record = new ContentNode(File, Line, NodeKind.Record);
        foreach (var (key, value) in members)
            if (value != null) record.Members.Add((key, value));
        return record;
    }

    internal void SetLevels(int levels)
    {
        Levels = levels;
        foreach (var item in Items) item.SetLevels(levels);
        foreach (var (_, value) in Members) value.SetLevels(levels);
    }

    /// <summary>Values in a later file replace those in an earlier one; records are merged field by field.</summary>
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
