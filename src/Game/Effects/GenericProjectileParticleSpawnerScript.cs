using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;

namespace Quellmarch.Effects;

/// <summary>Shows a particle again and again while others have it switched on: blood from a wound, for example.</summary>
public class GenericProjectileParticleSpawnerScript : Component
{
    public ProjectileParticleConfiguration particleConfiguration = new();

    /// <summary>From one particle to the next.</summary>
    public readonly Accumulator accumulator = new();

    /// <summary>From the object, which may be mirrored. Only the first one counts, unless they are drawn by lot.</summary>
    public List<Vector2> positions = [];
    public bool spawnInrandomPosition;
    public bool activated;

    private Sprite? sprite;

    /// <summary>At once, also while it is switched off.</summary>
    public void ForceSpawnParticle()
    {
        var offset = positions.Count == 0 ? Vector2.Zero : positions[spawnInrandomPosition ? Rng.Range(0, positions.Count) : 0];
        if (sprite != null && sprite.FlipX) offset.X = -offset.X;
        var place = Transform.Position.ToVector2() + offset;
        ParticleSystem.Instance.Spawn(Object, new Vector3(place, 0), Vector3.One, particleConfiguration, 1);
    }

    protected override void OnCreate() => sprite = GetInChildren<Sprite>();

    protected override void OnLateFrame()
    {
        if (!activated) return;
        accumulator.Increase(Time.Delta);
        if (!accumulator.IsFull()) return;
        accumulator.Reset();
        ForceSpawnParticle();
    }
}
