namespace Quellmarch.Bosses;

/// <summary>One phase of the fight against the boss of the Peripherals.</summary>
public interface EnemyPeripheralBossAIState
{
    void OnEnter();

    /// <summary>Everything that the phase has started ends now.</summary>
    void OnExit();

    /// <summary>Called in every physics step.</summary>
    void Tick(float dt);
}
