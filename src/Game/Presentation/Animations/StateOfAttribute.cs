namespace Quellmarch.Presentation;

/// <summary>This text names a state of the animator in a different field. If that field is empty, the animator on the same object is used.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class StateOfAttribute(string animator) : Attribute
{
    public string Animator { get; } = animator;

    /// <summary>See <see cref="PlaysAttribute"/>.</summary>
    public string Awaits { get; init; } = "";
}
