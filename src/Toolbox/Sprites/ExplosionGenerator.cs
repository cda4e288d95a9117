using Quellmarch.Controls;
using Quellmarch.Effects;
using Quellmarch.Presentation;

namespace Quellmarch.Toolbox;

/// <summary>Lets something large break apart: a series of explosions at its children, with sounds and camera shakes.</summary>
public sealed class ExplosionGenerator : Component
{
    /// <summary>The total number.</summary>
    public int explosions = 50;

    public ParticleConfigurationAsset particleConfig = null!;

    /// <summary>The time between two explosions.</summary>
    public Accumulator checkCooldown = new();

    public ShakeCameraParameters cameraShakeParameters;
    public CachedSound sound = new();

    private int currentExplosions;

    protected override void OnFrame()
    {
        checkCooldown.Increase(Time.Delta);
        if (!checkCooldown.IsFull() || currentExplosions >= explosions) return;
        checkCooldown.Reset();
        currentExplosions++;
        var place = Transform.RandomChildren().Position.ToVector2().ToVector3();
        ParticleSystem.Instance.Spawn(Object, place, Vector3.UnitX, particleConfig);
        sound.Play(Transform);
        cameraShakeParameters.Shake(Vector3.Zero);
    }
}
