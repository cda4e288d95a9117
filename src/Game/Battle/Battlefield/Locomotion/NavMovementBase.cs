namespace Quellmarch.Battlefield;

/// <summary>Moves a unit by any method.</summary>
public interface NavMovementBase : IEngineObject
{
    /// <summary>Counted, see <see cref="Movement.CanMove"/>.</summary>
    bool CanMove { get; set; }

    /// <summary>Returns false if the unit can't go there.</summary>
    bool SetDestination(Vector2 destination);

    /// <summary>Has to be called in each physics step by the action that wants the movement. Returns false when the unit has stopped.</summary>
    bool Move();
    void Stop();

    /// <summary>For actions that end: the unit stays where it is, even if it is told to resume.</summary>
    void StandStill();

    /// <summary>In game units per physics step.</summary>
    Vector2 GetCurrentVelocity();
    Vector2 GetDestination();
    bool IsMoving();
}
