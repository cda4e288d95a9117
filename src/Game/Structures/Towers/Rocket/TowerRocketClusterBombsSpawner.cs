using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Structures;

/// <summary>Throws the bombs of a cluster rocket one after the other, the first at the target and the others around it.</summary>
public class TowerRocketClusterBombsSpawner : Component, Poolable
{
    private const float GroundTolerance = 15;
    private const float Rest = 0.2f; // seconds from the last bomb to the pool

    public Template bombTemplate = null!;

    /// <summary>Seconds from the burst to the first bomb.</summary>
    public float bombsFirstDelay;

    /// <summary>At most so many seconds from one bomb to the next.</summary>
    public float bombsDelay = 0.02f;

    /// <summary>How far from the target they land.</summary>
    public Range bombsRandomSeparationOffset = new(20, 50);

    /// <summary>Degrees by which neighbors are farther apart than if they were spread evenly.</summary>
    public Range bombsRandomAngleRange = new(20, 20);

    private readonly ClusterLoad load = new();
    private readonly List<Vector2> clusterDestinations = [];
    private readonly List<float> throwTimes = []; // for each destination, seconds from the burst
    private readonly AttackTarget nobody = new();
    private Vector3 origin;
    private float time;
    private int thrown;

    /// <summary>From a point on the ground and the height above it.</summary>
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

    public void OnSpawned() { }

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

    /// <summary>Those that would miss the ground land where it begins, or are left out if it is too far.</summary>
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
