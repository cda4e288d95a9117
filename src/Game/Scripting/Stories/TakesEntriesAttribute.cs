namespace Quellmarch.Scripting;

/// <summary>In a story, the entries after the name of this class are conditions or actions. They become its children.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class TakesEntriesAttribute(Type kind) : Attribute
{
    public Type Kind { get; } = kind;

    /// <summary>The class takes a single condition. If a story has several, all of them must hold.</summary>
    public bool One { get; init; }
}
