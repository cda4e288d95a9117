using Quellmarch.Effects;
using Quellmarch.Presentation;

namespace Quellmarch.Combat;

/// <summary>Creates dust next to and in front of a unit's feet.</summary>
public sealed class MachinegunGroundParticleSpawner
{
    private const string SmokeClip = "effects_fx_smoke";

    private readonly Range randomRange = new(5, 20);
    private readonly Range angleRange = new(-200, 20);
    private readonly Accumulator spawnCooldown = new() { total = Utils.RATE_SPAWN_PARTICLES_DEFAULT_TIME };
    private SceneObject? target;
    private bool isSpawning;

    public void StartSpawning(SceneObject target) => (this.target, isSpawning) = (target, true);

    public void StopSpawning() => (target, isSpawning) = (null, false);

    public void Spawn(float dt)
    {
        if (!isSpawning || target == null) return;
        spawnCooldown.Increase(dt);
        if (!spawnCooldown.IsFull()) return;
        SpawnGroundParticle();
        spawnCooldown.Reset();
    }

    public void SpawnGroundParticle()
    {
        var particle = ParticleSystem.Instance.Spawn();
        if (particle == null) return;
        particle.layerScript!.SetLayer(Layer.LayerName.Decals);
        var place = target!.Transform.Position.ToVector2() + Utils.RandomizePositionInFixedDirection(randomRange, angleRange.Random());
        particle.Transform.Place(place.ToVector3());
        particle.PlayAnimation(SmokeClip, randomStartTime: false);
    }
}
