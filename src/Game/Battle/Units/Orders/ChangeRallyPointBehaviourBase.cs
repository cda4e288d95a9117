namespace Quellmarch.Units;

/// <summary>Moves a unit to the place where it was told to go and stay.</summary>
public abstract class ChangeRallyPointBehaviourBase : ActionBehaviour
{
    /// <summary>Raised when the unit has arrived, or when its movement was ended.</summary>
    public Event<SceneObject, ChangeRallyPointBehaviourBase> EventRallyPointReached { get; } = new();

    public abstract Vector2 RallyPoint { get; }

    /// <summary>Whether an order hasn't begun yet.</summary>
    public abstract bool RallyPointRequested { get; }

    /// <summary>The maximum speed while it follows an order, so that it doesn't run ahead of its group. Each order to a squad resets it.</summary>
    public float Pace { get; set; } = float.PositiveInfinity;

    /// <summary>With feedback, the place is marked.</summary>
    public abstract void ChangeRallyPoint(Vector2 position, bool showFeedback);

    /// <summary>Starts after a delay in seconds.</summary>
    public abstract void ChangeRallyPoint(Vector2 position, float delay, bool showFeedback);

    /// <summary>Changes the destination immediately, whatever the unit is doing.</summary>
    public abstract void JustChangeRallyPoint(Vector2 position, bool showFeedback);

    /// <summary>
    /// Called when a new path has opened. Repeats the last order if its place couldn't be reached, unless the unit already stopped
    /// before this time.
    /// </summary>
    public abstract void GoOn(double since, float delay);

    /// <summary>Goes to its place beside the others of its squad, even if it could already attack their enemy on the way.</summary>
    public abstract void CloseUp(Vector2 place);

    public abstract void Stop();

    /// <summary>The flag that marks the destination of such units.</summary>
    public abstract Template? GetRallyPointTemplate();

    protected void OnRallyPointReached() => EventRallyPointReached.Raise(Object, this);
}
