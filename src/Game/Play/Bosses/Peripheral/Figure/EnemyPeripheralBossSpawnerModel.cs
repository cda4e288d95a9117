namespace Quellmarch.Bosses;

/// <summary>The hatch through which the Peripherals' boss sends his staff.</summary>
public abstract class EnemyPeripheralBossSpawnerModel : Component
{
    public abstract bool IsSpawning();
    public abstract void Idle();

    /// <summary>Calls back when the hatch is open.</summary>
    public abstract void Spawn(Action callback);

    public abstract void Death();

    /// <summary>The height is the z value.</summary>
    public abstract Vector3 GetSpawnPosition();
}
