using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Enemies;

/// <summary>The explosion of his hull.</summary>
public sealed class PeripheralOverseerDeathExplosionScript : Component
{
    public ProjectileParticleConfiguration particleConfig = new();
    public Vector3 offset = new(19, -7, 0);
    [NameOf("sound")] public string soundName = "";

    private IAudiable sound = null!;

    public void Explode()
    {
        ParticleSystem.Instance.Spawn(Object, Transform.Position with { Z = 0 } + offset, Vector3.UnitX, particleConfig, 1);
        sound.Play(Transform);
    }

    protected override void OnCreate() => sound = new AudioHandlerSoundGroup(soundName);
}
