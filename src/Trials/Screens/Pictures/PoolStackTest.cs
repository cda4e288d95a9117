using Quellmarch.Toolbox;

namespace Quellmarch.Developer;

/// <summary>Takes more copies from a pool in every step than it has, and returns all of them at the same time.</summary>
internal sealed class PoolStackTest : Component
{
    private const int Copies = 10;

    public Template objectPrototype = null!;

    /// <summary>Seconds until they are returned. With 0, they never are.</summary>
    public Accumulator releaseObjectsCooldown = new();

    /// <summary>The number of copies in each step.</summary>
    public int spawnCount = 1;

    /// <summary>How far they are spread around this object, so that they can be counted.</summary>
    public float range = 150;

    private readonly List<SceneObject> spawnedObjects = [];
    private ReusablePool pool = null!;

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
