namespace Quellmarch.Presentation;

/// <summary>The states that the code plays on the animator in this field, or on each of a list. The content check finds those that lack one.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class PlaysAttribute(params string[] states) : Attribute
{
    public IReadOnlyList<string> States { get; } = states;
}
