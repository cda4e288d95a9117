namespace Quellmarch.Bosses;

/// <summary>What the boss of the Peripherals does in an act.</summary>
public interface EnemyPeripheralBossAIState
{
    void OnEnter();

    /// <summary>Whatever it began ends now.</summary>
    void OnExit();

    /// <summary>Every physics step.</summary>
    void Tick(float dt);
}
