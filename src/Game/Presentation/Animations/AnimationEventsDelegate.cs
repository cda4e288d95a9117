using Quellmarch.Engine;

namespace Quellmarch.Presentation;

/// <summary>Passes on what the calls of an animator's states say is done.</summary>
public class AnimationEventsDelegate : Component
{
    public Event<string> EventAnimationCompleted { get; } = new();

    /// <summary>For the calls of the states.</summary>
    public void OnAnimationCompleted(string name) => EventAnimationCompleted.Raise(name);
}
