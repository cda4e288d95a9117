namespace Quellmarch.Presentation;

/// <summary>This text names a state of the animator in another field, or of the one beside it if that is empty.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class StateOfAttribute(string animator) : Attribute
{
    public string Animator { get; } = animator;

    /// <summary>As in <see cref="PlaysAttribute"/>.</summary>
    public string Awaits { get; init; } = "";
}
