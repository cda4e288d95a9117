using Quellmarch.Battlefield;

namespace Quellmarch.Units;

/// <summary>Machines continue to emit debris for a moment.</summary>
public class PeripheralDeathEffectScript : GenericDeathEffectScript
{
    /// <summary>The position of the particles, if it isn't that of the unit.</summary>
    public Transform? referenceTransform;
    public float zOffset;

    public virtual void Configure(GenericDeathConfigurationAsset deathConfiguration, UnitSize unitSize, Transform referenceTransform)
    {
        this.deathConfiguration = deathConfiguration;
        this.unitSize = unitSize;
        this.referenceTransform = referenceTransform;
        ChooseSound();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (referenceTransform == null) referenceTransform = Transform;
    }

    protected override Vector3 GetEffectPosition() => referenceTransform!.Position with { Z = zOffset };

    protected override void ExtraDeathLogic()
    {
        base.ExtraDeathLogic();
        var configuration = deathConfiguration!;
        if (configuration.particleEmitterConfiguration.particleEmitterCount == 0) return;
        var emitter = PoolManager.Spawn(configuration.persistingEmitterObject!);
        if (emitter == null) return;
        emitter.Transform.Place(Transform.Position);
        emitter.Get<PersistingEmitterObject>()!.Configure(configuration.particleEmitterConfiguration, configuration.explosionParticleConfiguration);
    }
}
