using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Bosses;

/// <summary>Throws pieces of crystal or rock each time it is called.</summary>
public sealed class FellwrightBossCrystalExplosionScript : Component
{
    /// <summary>A flash in the center. Empty for none.</summary>
    [NameOf("clip")] public string burstAnimationName = "";

    public ExplosionParticleConfiguration explosionParticleConfiguration = new();
    public ParticleEmitterConfiguration particleEmitterConfiguration = new();
    public int particleCountPerSpawn = 3;

    /// <summary>One range for each of the pieces' pictures, or no ranges at all. With an empty range, the picture keeps its size.</summary>
    public Interval[] randomScales = [];

    private readonly GenericParticleEmitter genericParticleEmitter = new();
    private EffectsController? effectsController;

    public void Explode()
    {
        genericParticleEmitter.Configure(particleEmitterConfiguration);
        if (burstAnimationName.Length > 0 && effectsController != null) effectsController.ShowClip(burstAnimationName, Transform.Position.ToVector2());
    }

    protected override void OnCreate()
    {
        explosionParticleConfiguration.layer = Layer.LayerName.Bullets;
        var world = UniqueGameObjects.GetWorld();
        if (world != null) effectsController = world.EffectsController;
    }

    protected override void OnLateFrame()
    {
        if (effectsController == null || !genericParticleEmitter.Spawn(Time.Delta)) return;
        for (var i = 0; i < particleCountPerSpawn; i++)
        {
            var piece = effectsController.CreateExplosionParticle(Transform.Position.ToVector2(), explosionParticleConfiguration);
            if (piece == null) return;
            if (randomScales.Length > 0) Resize(piece);
        }
    }

    private void Resize(ParticleScript piece)
    {
        var picture = Array.IndexOf(explosionParticleConfiguration.spriteNames, piece.sprite!.Definition?.Name);
        var scale = randomScales[Math.Clamp(picture, 0, randomScales.Length - 1)];
        if (scale.NonZero()) piece.sprite.SetScale(scale.Random());
    }
}
