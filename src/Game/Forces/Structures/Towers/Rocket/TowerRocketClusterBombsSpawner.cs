using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Structures;

/// <summary>Throws the bombs of a cluster rocket one after the other: the first at the target, the others around it.</summary>
public sealed class TowerRocketClusterBombsSpawner : Component, Poolable
{
    private const float GroundTolerance = 15;
    private const float Rest = 0.2f; // seconds between the last bomb and the return to the pool

    public Template bombTemplate = null!;

    /// <summary>Seconds between the burst and the first bomb.</summary>
    public float bombsFirstDelay;

    /// <summary>The maximum time between two bombs, in seconds.</summary>
    public float bombsDelay = 0.02f;

    /// <summary>The distance between the target and the other points of impact.</summary>
    public Range bombsRandomSeparationOffset = new(20, 50);

    /// <summary>Added to the even angle between two neighboring bombs, in degrees.</summary>
    public Range bombsRandomAngleRange = new(20, 20);

    private readonly ClusterLoad load = new();
    private readonly List<Vector2> clusterDestinations = [];
    private readonly List<float> throwTimes = []; // for each destination, in seconds after the burst
    private readonly AttackTarget nobody = new();
    private Vector3 origin;
    private float time;
    private int thrown;

    /// <summary>The position contains the point on the ground and the height above it.</summary>
    public void SpawnBombs(ClusterLoad cluster, Vector3 position, Vector3 targetPosition)
    {
        load.CopyFrom(cluster);
        Transform.Place(position with { Z = 0 });
        (origin, time, thrown) = (position, 0, 0);
        ChooseDestinations(targetPosition.ToVector2());
        throwTimes.Clear();
        var delay = bombsFirstDelay;
        foreach (var _ in clusterDestinations)
        {
            throwTimes.Add(delay);
            delay += Rng.Range(0, bombsDelay);
        }
    }

    public void OnPooled()
    {
        clusterDestinations.Clear();
        throwTimes.Clear();
    }

    protected override void OnPhysicsStep()
    {
        if (throwTimes.Count == 0) return;
        time += Time.Delta;
        while (thrown < throwTimes.Count && throwTimes[thrown] <= time) SpawnBomb(clusterDestinations[thrown++]);
        if (time >= throwTimes[^1] + Rest) PoolManager.ReturnToPoolOrDestroy(Object);
    }

    /// <summary>Bombs that would miss the walkable ground land at its edge, or are skipped if that is too far away.</summary>
    private void ChooseDestinations(Vector2 target)
    {
        clusterDestinations.Clear();
        clusterDestinations.Add(target);
        Utils.RandomizePositionsInCircle(load.bombCount - 1, bombsRandomSeparationOffset, bombsRandomAngleRange, clusterDestinations);
        var world = UniqueGameObjects.GetWorld();
        var kept = 1;
        for (var i = 1; i < clusterDestinations.Count; i++)
            if (world != null && world.ValidatePosition(target + clusterDestinations[i], GroundTolerance, out var place)) clusterDestinations[kept++] = place;
        clusterDestinations.RemoveRange(kept, clusterDestinations.Count - kept);
    }

    private void SpawnBomb(Vector2 destination)
    {
        var bomb = PoolManager.Spawn(bombTemplate);
        if (bomb == null) return;
        bomb.Get<ProjectileDamageScript>()!.Configure(load.damageSource, load.damage, load.targetTeams, null);
        var filter = new TargetsFilter { range = load.stunRange, movementSpaceType = MovementSpaceType.All, targetType = TargetType.Unit };
        bomb.Get<ProjectileModifierBaseScript>()?.Configure(load.stunDuration, filter);
        bomb.Get<ParabolaBehaviour>()!.Fire(origin, destination.ToVector3(), nobody);
    }
}
