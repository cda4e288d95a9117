namespace Quellmarch.Army;

public class PrototypeRespawnDelayedSpawnUnitScriptData
{
    /// <summary>Seconds until somebody takes the place of one who fell.</summary>
    public float spawnDelay;
}
