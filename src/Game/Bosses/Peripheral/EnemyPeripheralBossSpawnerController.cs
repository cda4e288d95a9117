using Quellmarch.Engine;

namespace Quellmarch.Bosses;

/// <summary>Shoots the staff of the Peripherals' boss to where it shall fight.</summary>
public class EnemyPeripheralBossSpawnerController : Component
{
    public EnemyPeripheralBossSpawnerModel Model { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>Somebody waits for the hatch to open.</summary>
    public bool IsSpawning => throw new NotImplementedException();

    /// <summary>Counted.</summary>
    public bool CanSpawn { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>It is hidden until it lands where it stands now.</summary>
    public void SpawnMinion(SceneObject unit) => throw new NotImplementedException();

    /// <summary>It is hidden until it lands where it stands now.</summary>
    public void SpawnCrawler(SceneObject unit) => throw new NotImplementedException();

    /// <summary>Whoever has not landed yet never will.</summary>
    public void StopSpawning() => throw new NotImplementedException();
}
