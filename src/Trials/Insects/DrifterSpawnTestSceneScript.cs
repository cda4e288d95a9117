using Quellmarch.Engine.Content;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Drifters from two spawners.</summary>
internal sealed class DrifterSpawnTestSceneScript : Component
{
    /// <summary>The name used in packs.</summary>
    [NameOf("unit")] public string drifter = "EnemyFellwrightDrifter";

    public Spawner[] spawners = [];

    protected override void OnStart()
    {
        PoolManager.poolingEnabled = true;
        PoolManager.defaultPoolCount = 1;
        var keys = TrialKeys.Of(this);
        keys.Released(Key.Alpha1, "a drifter", () => Send(spawners[0], Utils.NO_PATH));
        keys.Released(Key.Alpha2, "a drifter that goes along the lane", () => Send(spawners[1], 0));
    }

    private void Send(Spawner spawner, int path)
    {
        var wave = new Wave(0, [new WaveSpawn(drifter, 0, Utils.NO_SUBPATH)]);
        spawner.StartPack(new Pack(null, [new PackVariation([wave])]), 1, path, Utils.NO_PATROL_ZONE, onlyPatrol: false, 0);
    }
}
