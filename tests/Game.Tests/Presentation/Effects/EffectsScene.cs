using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;
using Quellmarch.Game.Tests.Battlefield;

namespace Quellmarch.Game.Tests.Presentation.Effects;

/// <summary>A battle with particles, one sprite "spark" of 50 × 50 and a clip "burst" of a third of a second.</summary>
internal sealed class EffectsScene
{
    public EffectsScene()
    {
        World = new Field().World;
        Clips.Add("burst", "power_floor_tap");
        var sheet = SpriteCollection.FromSheet("sparks", Texture.White, 1, 1, 1,
            [new("spark", new PixelRect(0, 0, 50, 50), new PixelRect(0, 0, 50, 50), new(25, 25), false)]);
        SpriteCache.Instance.sprites["spark"] = new SpriteHandle(sheet, 0);
        Controller = new SceneObject("EffectsController").Add<EffectsController>();
        Controller.genericParticleTemplate = Template.Build("particle", o =>
        {
            o.Add<Sprite>();
            o.Add<SpriteAnimator>();
            o.Add<LayerBehaviour>().layerName = Layer.LayerName.Bullets;
            o.Add<ProjectileParticleScript>();
        });
        Controller.delayedObjectActivationTemplate = Template.Build("delay", o =>
        {
            o.Add<PoolableBehaviour>();
            o.Add<DelayedObjectActivation>();
        });
    }

    public World World { get; }

    public EffectsController Controller { get; }

    public static ParticleSystem Particles => ParticleSystem.Instance;

    public static ParticleScript? Spawn(ProjectileParticleConfiguration configuration, float x = 0, float y = 0, float height = 0) =>
        Particles.Spawn(null, new(x, y, height), System.Numerics.Vector3.UnitX, configuration, 1);
}
