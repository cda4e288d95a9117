namespace Quellmarch.Scripting;

/// <summary>In a story, what follows the name of this class are conditions or actions, which become its children.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class TakesEntriesAttribute(Type kind) : Attribute
{
    public Type Kind { get; } = kind;

    /// <summary>It asks one condition; where a story has several, they must all hold.</summary>
    public bool One { get; init; }
}
