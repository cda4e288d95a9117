using System.Numerics;
using Quellmarch.Engine;

namespace Quellmarch.Units;

/// <summary>Takes a unit to where it was told to go and stay.</summary>
public abstract class ChangeRallyPointBehaviourBase : ActionBehaviour
{
    /// <summary>The unit came to its place, or its move was ended.</summary>
    public Event<SceneObject, ChangeRallyPointBehaviourBase> EventRallyPointReached { get; } = new();

    public abstract Vector2 RallyPoint { get; }

    /// <summary>An order waits to begin.</summary>
    public abstract bool RallyPointRequested { get; }

    /// <summary>How fast it walks at most while it obeys: who was sent with others doesn't run ahead. Each order of a squad lifts it.</summary>
    public float Pace { get; set; } = float.PositiveInfinity;

    /// <summary>With feedback, a mark shows the place.</summary>
    public abstract void ChangeRallyPoint(Vector2 position, bool showFeedback);

    /// <summary>Sets out after some seconds.</summary>
    public abstract void ChangeRallyPoint(Vector2 position, float delay, bool showFeedback);

    /// <summary>Turns to another place at once, whatever the unit does.</summary>
    public abstract void JustChangeRallyPoint(Vector2 position, bool showFeedback);

    /// <summary>A new way opened: carries out the last order if no way led to its place, and the unit stands since then at the earliest.</summary>
    public abstract void GoOn(double since, float delay);

    public abstract void Stop();

    /// <summary>The flag that stands where units of this kind were sent.</summary>
    public abstract Template? GetRallyPointTemplate();

    protected void OnRallyPointReached() => EventRallyPointReached.Raise(Object, this);
}
