namespace Quellmarch.Presentation;

/// <summary>
/// The states that the code plays on the animator in this field, or on each one in a list. If the field is empty, the animator on the
/// same object is used. The content check finds animators without one of the states.
/// </summary>
[AttributeUsage(AttributeTargets.Field, AllowMultiple = true)]
public sealed class PlaysAttribute(params string[] states) : Attribute
{
    public IReadOnlyList<string> States { get; } = states;

    /// <summary>The method that the code then waits for. Each state has to call it or lead to a state that does.</summary>
    public string Awaits { get; init; } = "";
}
