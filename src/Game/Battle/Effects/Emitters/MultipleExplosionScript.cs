namespace Quellmarch.Effects;

/// <summary>Plays a series of explosions at fixed positions around its object.</summary>
public sealed class MultipleExplosionScript : Component
{
    public ProjectileParticleConfiguration particleConfiguration = new();

    /// <summary>Relative to the object; z is the height.</summary>
    public Vector3[] positions = [];

    /// <summary>Seconds before each explosion. The last value applies to all that follow.</summary>
    public float[] cooldowns = [0.2f];

    public bool loop;
    public bool autoStart;

    /// <summary>How long each particle follows the object, in seconds.</summary>
    public float followTargetTime;

    private readonly Accumulator cooldown = new() { total = 0.2f };
    private int current;
    private bool spawning;
    private bool firstExplosion;

    public Event EventOnFirstExplosion { get; } = new();
    public Event EventOnCompleted { get; } = new();

    public void StartSpawn()
    {
        StopSpawn();
        spawning = firstExplosion = true;
    }

    public void StopSpawn()
    {
        current = 0;
        ResetCooldown();
        spawning = false;
    }

    public void SpawnParticle(int positionIndex, bool? flipX) => SpawnParticle(positions[positionIndex], flipX);

    /// <summary>If no flip is given, the configuration decides.</summary>
    public void SpawnParticle(Vector3 spawnPosition, bool? flipX)
    {
        var place = Transform.Position.ToVector2().ToVector3() + spawnPosition;
        var particle = ParticleSystem.Instance.Spawn(Object, place, Vector3.Zero, particleConfiguration, 1);
        if (particle == null) return;
        if (flipX is { } flip) particle.sprite!.FlipX = flip;
        if (followTargetTime <= 0) return;
        var follower = particle.Object.AddComponentIfNotExist<ParticleFollowScript>();
        follower.offset = spawnPosition.ProjectFrom3d();
        follower.Configure(Object, followTargetTime);
    }

    protected override void OnEnable()
    {
        StopSpawn();
        if (autoStart) StartSpawn();
    }

    protected override void OnFrame()
    {
        if (!spawning || current >= positions.Length) return;
        cooldown.Increase(Time.Delta);
        if (!cooldown.IsFull()) return;
        if (firstExplosion) EventOnFirstExplosion.Raise();
        firstExplosion = false;
        SpawnParticle(current, null);
        current++;
        if (current == positions.Length)
        {
            spawning = false;
            EventOnCompleted.Raise();
            if (loop) StartSpawn();
        }
        ResetCooldown();
    }

    private void ResetCooldown()
    {
        if (cooldowns.Length > 0) cooldown.total = cooldowns.GetItemOrLast(current);
        cooldown.Reset();
    }
}
