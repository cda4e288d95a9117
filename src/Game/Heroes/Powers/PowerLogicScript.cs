using System.Numerics;
using Quellmarch.Engine;

namespace Quellmarch.Heroes;

/// <summary>Does what one of the player's powers does, at one place. Each cast takes one from the pool.</summary>
public interface PowerLogicScript : IEngineObject
{
    /// <summary>Begins. Who may exist only a few times tells the observer when it has ended.</summary>
    void Init(Vector2 position, PowerLogicObserver observer);

    /// <summary>Seconds, 0 for a power without a duration. Told before it begins.</summary>
    void SetDuration(float duration);
}

public interface PowerLogicObserver
{
    void OnInstanceDestroyed(PowerLogicScript powerLogic);
}
