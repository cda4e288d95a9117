using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Structures;

/// <summary>The second stage of a cluster rocket. Near its target it bursts in the air and releases its bombs.</summary>
public sealed class TowerRocketClusterMissileScript : SequentialMissileScript
{
    public float minDistanceToTarget = 100;

    [Carries(typeof(TowerRocketClusterBombsSpawner))] public Template bombSpawnerTemplate = null!;

    public ProjectileHitConfiguration clusterExplosion1 = new();
    public ProjectileHitConfiguration clusterExplosion2 = new();

    private readonly ClusterLoad load = new();

    public void ConfigureCluster(ClusterLoad cluster) => load.CopyFrom(cluster);

    public override void OnDestinationReached()
    {
        base.OnDestinationReached();
        var place = new Vector3(Transform.Position.ToVector2(), missileTransform.LocalPosition.Y);
        PlayEffect(clusterExplosion1, place, Vector2.UnitX, Layer.LayerName.Bullets);
        PlayEffect(clusterExplosion2, place, Vector2.UnitX, Layer.LayerName.Bullets);
        var spawner = PoolManager.Spawn(bombSpawnerTemplate);
        if (spawner != null) spawner.Get<TowerRocketClusterBombsSpawner>()!.SpawnBombs(load, place, AttackTarget.GetTargetPosition());
    }

    protected override void OnEnable() => minSqrDistanceToTarget = minDistanceToTarget * minDistanceToTarget;
}
