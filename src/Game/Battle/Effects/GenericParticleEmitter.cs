namespace Quellmarch.Effects;

/// <summary>Determines when the next particle of a burst is due.</summary>
public sealed class GenericParticleEmitter
{
    private readonly Accumulator spawnTime = new();
    private Interval spawnInterval = new();
    private int count;

    public void Configure(ParticleEmitterConfiguration c)
    {
        spawnInterval = c.particleEmitterInterval;
        count = c.particleEmitterCount;
        spawnTime.total = spawnInterval.Random();
        spawnTime.Reset();
    }

    /// <summary>Advances the time and returns true if a particle is due.</summary>
    public bool Spawn(float dt)
    {
        if (count <= 0) return false;
        spawnTime.Increase(dt);
        if (!spawnTime.IsFull()) return false;
        spawnTime.total = spawnInterval.Random();
        spawnTime.Reset();
        count--;
        return true;
    }

    public bool IsCompleted() => count < 1;

    public void SetCount(int count) => this.count = count;
}
