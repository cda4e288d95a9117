namespace Quellmarch.Presentation;

/// <summary>
/// This text, or each one in a list, names a move of a cut-out figure. The animator in a different field plays it. The content check
/// finds moves that the figure doesn't have, and moves that never end although the code waits for that. If several figures play the
/// move, there is one attribute for each.
/// </summary>
[AttributeUsage(AttributeTargets.Field, AllowMultiple = true)]
public sealed class MoveOfAttribute(string animator) : Attribute
{
    /// <summary>
    /// The name of a field with an <see cref="ExoSkeletonAnimator"/> or a <see cref="PuppetAnimationController"/>. "other.field"
    /// refers to a field of a different component.
    /// </summary>
    public string Animator { get; } = animator;

    /// <summary>Whether the move continues until something else is played. All others end.</summary>
    public bool Loops { get; init; }

    /// <summary>The events that the code waits for.</summary>
    public string[] Tells { get; init; } = [];
}
