namespace Quellmarch.Presentation;

/// <summary>
/// This text, or each of a list, names a move of the cut-out figure that the animator in another field plays. The content check finds moves that
/// the figure lacks, and those that never end where somebody waits for that. Whoever plays it on several figures marks it for each.
/// </summary>
[AttributeUsage(AttributeTargets.Field, AllowMultiple = true)]
public sealed class MoveOfAttribute(string animator) : Attribute
{
    /// <summary>
    /// The field of an <see cref="ExoSkeletonAnimator"/> or a <see cref="PuppetAnimationController"/>; "other.field" for one of another component.
    /// </summary>
    public string Animator { get; } = animator;

    /// <summary>Goes on until something else is played. All others come to an end.</summary>
    public bool Loops { get; init; }

    /// <summary>The events for which the code waits.</summary>
    public string[] Tells { get; init; } = [];
}
