namespace Quellmarch.Army;

public class PrototypeRespawnDelayedSpawnUnitScriptData
{
    /// <summary>Seconds until a dead member is replaced.</summary>
    public float spawnDelay;
}
