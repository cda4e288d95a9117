using Quellmarch.Battlefield;

namespace Quellmarch.Effects;

/// <summary>Leaves a trail of particles along its object's path, such as the smoke of missiles or the dust of dashes.</summary>
public class ParticleSpawnerBehaviour : ParticleEmitterBaseBehaviour
{
    private const float NoOffset = 0.001f;

    // If the maximum isn't 0, each use gets a random interval.
    public float randomSpawnCooldownMin;
    public float randomSpawnCooldownMax;

    /// <summary>The minimum distance between the trail and the object; 0 disables it.</summary>
    public float minDistanceToSpawner;

    /// <summary>The first interval ends immediately.</summary>
    public bool spawnAtStart;

    public ParticleConfigurationAsset? particleAsset;

    /// <summary>
    /// If true, the trail starts at the previous position and runs forward; otherwise it starts at the current one and runs backward.
    /// </summary>
    public bool spawnOnPreviousPosition;

    public float positionOffsetX;
    public float positionOffsetY;
    public float maxRandomOffsetX;
    public float maxDistanceBetweenParticles = 100;
    public float minDistanceBetweenParticles = 1;
    public int maxParticlesPerSpawn = Utils.PARTICLE_SPAWNER_MAX_PER_FRAME;

    /// <summary>Particles are created if this box touches the camera's view.</summary>
    public Bounds particleBounds = Utils.PARTICLES_DEFAULT_VISIBLE_BOUNDS;

    private Vector3 currentPos;
    private Vector3 previousPos;
    private Vector3 lastParticlePos;
    private bool hasValidPositions;
    private bool particleSpawned;
    private VisibleSystem? visibleSystem;
    private float initialParticleAlpha = 1;

    public virtual Vector3 GetDirection() => currentPos - previousPos;

    public virtual Vector3 GetCurrentPositon() => currentPos;

    public virtual Vector3 GetPreviousPosition() => previousPos;

    public void SetParticlesAlpha(float alpha) => initialParticleAlpha = alpha;

    public void Reset()
    {
        if (randomSpawnCooldownMax != 0) spawnCooldown.total = Rng.Range(randomSpawnCooldownMin, randomSpawnCooldownMax);
        spawnCooldown.Reset();
        if (spawnAtStart) spawnCooldown.Fill();
        currentPos = previousPos = Transform.Position.ToVector2().ToVector3();
        hasValidPositions = particleSpawned = false;
        visibleSystem = VisibleSystem.GetVisibleSystem();
    }

    public virtual void SpawnParticle()
    {
        if (particleAsset == null || particleAsset.configuration.template == null) return;
        var start = spawnOnPreviousPosition ? GetPreviousPosition() : GetCurrentPositon();
        var distance = Vector3.Distance(start, particleSpawned ? lastParticlePos : GetPreviousPosition());
        if (particleSpawned && distance < minDistanceBetweenParticles) return;
        if (minDistanceToSpawner > 0 && Vector3.Distance(start, GetCurrentPositon()) < minDistanceToSpawner) return;

        var way = GetDirection().Normalized();
        if (!spawnOnPreviousPosition) way = -way;
        var count = maxDistanceBetweenParticles <= 0 ? 1 : Math.Max(1, (int)(distance / maxDistanceBetweenParticles));
        count = Math.Min(count, Math.Min(maxParticlesPerSpawn, Utils.PARTICLE_SPAWNER_MAX_PER_FRAME));
        lastParticlePos = start + way * count;
        particleSpawned = true;
        Lay(start, way * maxDistanceBetweenParticles, count);
    }

    /// <summary>Adds the last part of the trail, up to the point where the object stopped.</summary>
    public virtual void EndSpawn() => OnSpawnReady();

    protected virtual void OnParticleSpawned(ParticleScript particle) { }

    protected override void OnEnable() => Reset();

    protected override void OnSpawnReady()
    {
        previousPos = currentPos;
        currentPos = Transform.Position.ToVector2().ToVector3();
        if (hasValidPositions) SpawnParticle();
        hasValidPositions = true;
    }

    private void Lay(Vector3 place, Vector3 step, int count)
    {
        for (var i = 0; i < count; i++, place += step)
        {
            if (!visibleSystem!.InsideWorldCamera(place.ToVector2(), particleBounds)) continue;
            // The random offsets add up, so the trail drifts.
            if (maxRandomOffsetX > 0) place.X += Rng.Range(-maxRandomOffsetX, maxRandomOffsetX);
            if (MathF.Abs(positionOffsetX) > NoOffset) place.X += positionOffsetX;
            if (MathF.Abs(positionOffsetY) > NoOffset) place.Y += positionOffsetY;
            var particle = ParticleSystem.Instance.Spawn(Object, place, GetDirection(), particleAsset!.configuration, initialParticleAlpha);
            if (particle == null) return;
            OnParticleSpawned(particle);
        }
    }
}
