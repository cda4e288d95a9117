namespace Quellmarch.Engine.Content;

/// <summary>An object as content describes it, with all that it inherits. Never changed once it is read: others extend it.</summary>
internal sealed class ObjectEntry(string name, ContentNode settings)
{
    public string Name { get; } = name;

    /// <summary>The object's own values, and the place in the file for messages.</summary>
    public ContentNode Settings { get; } = settings;

    /// <summary>Only there to be extended: what must be set may be missing.</summary>
    public bool IsAbstract { get; init; }

    public List<ComponentEntry> Components { get; init; } = [];
    public List<ObjectEntry> Children { get; init; } = [];
}

/// <summary>A component of such an object. The id tells two of a type apart.</summary>
internal sealed record ComponentEntry(string Type, string? Id, ContentNode Fields)
{
    public override string ToString() => Id == null ? Type : $"{Type}#{Id}";
}
