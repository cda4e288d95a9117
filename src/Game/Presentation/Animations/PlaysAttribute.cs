namespace Quellmarch.Presentation;

/// <summary>
/// The states that the code plays on the animator in this field, or on each of a list; if the field is empty, on the one beside
/// it. The content check finds animators that lack one.
/// </summary>
[AttributeUsage(AttributeTargets.Field, AllowMultiple = true)]
public sealed class PlaysAttribute(params string[] states) : Attribute
{
    public IReadOnlyList<string> States { get; } = states;

    /// <summary>The method for which the code waits then: each of the states must call it, or lead to one that does.</summary>
    public string Awaits { get; init; } = "";
}
