namespace Quellmarch.Heroes;

/// <summary>Carries out one of the player's powers at one place. Each use takes an instance from the pool.</summary>
public interface PowerLogicScript : IEngineObject
{
    /// <summary>Starts the power. If the number of instances is limited, it notifies the observer when it has ended.</summary>
    void Init(Vector2 position, PowerLogicObserver observer);

    /// <summary>In seconds; 0 for a power without a duration. Called before the power begins.</summary>
    void SetDuration(float duration);
}

public interface PowerLogicObserver
{
    void OnInstanceDestroyed(PowerLogicScript powerLogic);
}
