using Quellmarch.Engine;

namespace Quellmarch.Units;

/// <summary>A death whose body fades.</summary>
public abstract class DeathWithAlphaActionScript : DeathActionScript
{
    /// <summary>The body has faded.</summary>
    public Event RaiseAlphaAnimationFinishedEvent { get; } = new();

    public void OnAlphaAnimationFinished() => RaiseAlphaAnimationFinishedEvent.Raise();
}
