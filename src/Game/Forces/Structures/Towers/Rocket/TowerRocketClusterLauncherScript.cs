using Quellmarch.Combat;

namespace Quellmarch.Structures;

/// <summary>The first stage of a cluster rocket.</summary>
public sealed class TowerRocketClusterLauncherScript : SequentialMissileLauncherScript
{
    private readonly ClusterLoad load = new();

    public void ConfigureCluster(ClusterLoad cluster) => load.CopyFrom(cluster);

    protected override void ConfigureNextMissile(SceneObject nextMissile) =>
        nextMissile.Get<TowerRocketClusterMissileScript>()!.ConfigureCluster(load);
}
