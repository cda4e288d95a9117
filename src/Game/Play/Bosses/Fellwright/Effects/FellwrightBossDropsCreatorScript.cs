using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Bosses;

/// <summary>The debris that was thrown high up when the boss fell. It rains down around him for a while.</summary>
public sealed class FellwrightBossDropsCreatorScript : Component, Poolable
{
    private const float MinRange = 100;
    private static readonly Interval flightTime = new(1.5f, 2.2f);

    public Template dropTemplate = null!;
    public Template pieceTemplate = null!;
    public Accumulator spawnPartAccumulator = new() { total = 1 };
    public float maxRange = 300;

    // Seconds from one batch to the next.
    public float minRandomSpawnTime;
    public float maxRandomSpawnTime = 0.5f;

    public int dropsPerUpdate = 3;
    public float minHeight = 400;
    public float maxHeight = 500;

    /// <summary>Seconds until the rain stops.</summary>
    public float duration = 8;

    private readonly AttackTarget nobody = new();
    private float rainedFor;

    public void OnSpawned()
    {
        rainedFor = 0;
        spawnPartAccumulator.Reset();
    }

    protected override void OnLateFrame()
    {
        rainedFor += Time.Delta;
        if (rainedFor >= duration)
        {
            PoolManager.ReturnToPoolOrDestroy(Object);
            return;
        }
        spawnPartAccumulator.Increase(Time.Delta);
        if (!spawnPartAccumulator.IsFull()) return;
        for (var i = 0; i < dropsPerUpdate; i++) Drop();
        spawnPartAccumulator.total = Rng.Range(minRandomSpawnTime, maxRandomSpawnTime);
        spawnPartAccumulator.Reset();
    }

    private void Drop()
    {
        var ground = (Transform.Position.ToVector2() + Utils.RandomizePositionInCircle(MinRange, maxRange)).ToVector3();
        var drop = PoolManager.Spawn(Rng.Value < 0.5f ? pieceTemplate : dropTemplate);
        if (drop == null) return;
        var arc = drop.Get<ParabolaBehaviour>()!;
        arc.t1 = flightTime.Random();
        arc.g = -2 * minHeight / (arc.t1 * arc.t1); // the drop falls from this height instead of being thrown
        arc.Fire(ground with { Z = Rng.Range(minHeight, maxHeight) }, ground, nobody);
    }
}
