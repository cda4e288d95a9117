using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Presentation;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Explosions of every size at the pointer, and the pieces that fly out of them.</summary>
internal sealed class ExplosionsTestSceneScript : Component
{
    /// <summary>Has a <see cref="StructureExplosionScript"/>.</summary>
    public Template testExplosionTemplate = null!;

    /// <summary>Has an <see cref="ExplosionsTestParticleScript"/>.</summary>
    public Template particleTemplate = null!;
    public int particleCount = 1;
    public float particleSpawnerHeight;
    public Range randomDestinationDistance = new(25, 50);

    public ExplosionParticleConfiguration explosionParticleConfiguration = new();
    public ParticleEmitterConfiguration emitterConfiguration = new();

    private readonly GenericParticleEmitter particleEmitter = new();

    public void Explosion(Vector2 position, UnitSize size)
    {
        var explosion = testExplosionTemplate.Instantiate();
        explosion.Transform.Place(position.ToVector3());
        explosion.Get<StructureExplosionScript>()?.Explode(size);
    }

    public void SpawnExplosionParticle(Vector2 position)
    {
        var particle = particleTemplate.Instantiate();
        particle.Transform.Place(position.ToVector3());
        var distance = randomDestinationDistance.Random() * (Rng.Range(-1, 1) < 0 ? -1 : 1);
        particle.Get<ExplosionsTestParticleScript>()?.Fire(new Vector3(position, particleSpawnerHeight), new Vector3(position.X + distance, position.Y, 0));
    }

    protected override void OnStart()
    {
        var keys = TrialKeys.Of(this);
        UnitSize[] sizes = [UnitSize.Tiny, UnitSize.Small, UnitSize.Medium, UnitSize.Big, UnitSize.Huge];
        for (var i = 0; i < sizes.Length; i++)
        {
            var size = sizes[i];
            keys.Released(Key.Alpha1 + i, $"a {size.ToString().ToLowerInvariant()} explosion", () => Explosion(TrialField.Pointer, size));
        }
        keys.Released(Key.Alpha6, "a hit that armor blocks", () =>
            UniqueGameObjects.GetWorld()!.EffectsController!.CreateArmorFeedback(TrialField.Pointer, default));
        keys.Held(Key.Space, "debris for as long as it is down", EmitDebris);
        keys.Pressed(Key.Space, "… as much as a burst has", () => particleEmitter.Configure(emitterConfiguration));
        keys.Released(Key.Mouse0, "pieces that fly in an arc", () =>
        {
            for (var i = 0; i < particleCount; i++) SpawnExplosionParticle(TrialField.Pointer);
        });
    }

    private void EmitDebris()
    {
        explosionParticleConfiguration.layer = Layer.LayerName.Bullets;
        if (particleEmitter.Spawn(Time.Delta))
            UniqueGameObjects.GetWorld()!.EffectsController!.CreateExplosionParticle(TrialField.Pointer, explosionParticleConfiguration);
    }
}
