namespace Quellmarch.Engine.Content;

/// <summary>An object as content describes it, with everything it inherits. It never changes once it is read, because others extend it.</summary>
internal sealed class ObjectEntry(string name, ContentNode settings)
{
    public string Name { get; } = name;

    /// <summary>The object's own values, with their position for messages.</summary>
    public ContentNode Settings { get; } = settings;

    /// <summary>Only exists to be extended, so required values may be missing.</summary>
    public bool IsAbstract { get; init; }

    /// <summary>The paths of all templates that it comes from, the nearest first. Null if there is none.</summary>
    public string[]? MadeFrom { get; init; }

    public List<ComponentEntry> Components { get; init; } = [];
    public List<ObjectEntry> Children { get; init; } = [];
}

/// <summary>A component of such an object. The id distinguishes two of the same type.</summary>
internal sealed record ComponentEntry(string Type, string? Id, ContentNode Fields)
{
    public override string ToString() => Id == null ? Type : $"{Type}#{Id}";
}
