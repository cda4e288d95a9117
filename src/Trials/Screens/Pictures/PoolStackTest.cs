using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Developer;

/// <summary>Takes copies out of a pool in every step, more than it has, and brings all back at once.</summary>
internal sealed class PoolStackTest : Component
{
    private const int Copies = 10;

    public Template objectPrototype = null!;

    /// <summary>Seconds until they go back. 0 is never.</summary>
    public Accumulator releaseObjectsCooldown = new();

    /// <summary>In each step.</summary>
    public int spawnCount = 1;

    /// <summary>Around its own place, so that one sees how many there are.</summary>
    public float range = 150;

    private readonly List<SceneObject> spawnedObjects = [];
    private ReusablePool pool = null!; // from the start on

    protected override void OnStart() => pool = new ReusablePool(objectPrototype, Copies);

    protected override void OnPhysicsStep()
    {
        releaseObjectsCooldown.Increase(Time.Delta);
        if (releaseObjectsCooldown.total > 0 && releaseObjectsCooldown.IsFull())
        {
            spawnedObjects.ForEach(pool.Put);
            spawnedObjects.Clear();
            releaseObjectsCooldown.Reset();
            return;
        }
        for (var i = 0; i < spawnCount; i++)
        {
            var taken = pool.Get();
            if (taken == null) continue;
            taken.Transform.Place(Transform.Position + new Vector3(Rng.InUnitCircle() * range, 0));
            if (!spawnedObjects.Contains(taken)) spawnedObjects.Add(taken);
        }
    }
}
