using System.Numerics;
using Quellmarch.Engine;

namespace Quellmarch.Battlefield;

/// <summary>Moves a unit, whatever the way it does.</summary>
public interface NavMovementBase : IEngineObject
{
    /// <summary>Counted, see <see cref="Movement.CanMove"/>.</summary>
    bool CanMove { get; set; }

    /// <summary>False if the unit can't go there.</summary>
    bool SetDestination(Vector2 destination);

    /// <summary>To be called each physics step by the action that wants the move; false once the unit stands.</summary>
    bool Move();
    void Stop();

    /// <summary>For actions that end: it stays where it is, also if it is told to go on.</summary>
    void StandStill();

    /// <summary>Game units per physics step.</summary>
    Vector2 GetCurrentVelocity();
    Vector2 GetDestination();
    bool IsMoving();
}
