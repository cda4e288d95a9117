using System.Numerics;
using Quellmarch.Engine;

namespace Quellmarch.Bosses;

/// <summary>The hatch through which the Peripherals' boss sends his staff.</summary>
public abstract class EnemyPeripheralBossSpawnerModel : Component
{
    public abstract bool IsSpawning();
    public abstract void Idle();

    /// <summary>Answers when the hatch is open.</summary>
    public abstract void Spawn(Action callback);

    public abstract void Death();

    /// <summary>With the height as z.</summary>
    public abstract Vector3 GetSpawnPosition();
}
