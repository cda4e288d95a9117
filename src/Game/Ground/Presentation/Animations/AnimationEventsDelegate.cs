namespace Quellmarch.Presentation;

/// <summary>Reports when an animator's states call that they are completed.</summary>
public sealed class AnimationEventsDelegate : Component
{
    public Event<string> EventAnimationCompleted { get; } = new();

    /// <summary>Called by the animator's states.</summary>
    public void OnAnimationCompleted(string name) => EventAnimationCompleted.Raise(name);
}
