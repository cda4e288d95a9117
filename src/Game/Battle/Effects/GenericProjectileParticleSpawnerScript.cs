using Quellmarch.Engine.Sprites;

namespace Quellmarch.Effects;

/// <summary>Shows a particle repeatedly while it is activated, such as blood from a wound.</summary>
public sealed class GenericProjectileParticleSpawnerScript : Component
{
    public ProjectileParticleConfiguration particleConfiguration = new();

    /// <summary>The time between two particles.</summary>
    public readonly Accumulator accumulator = new();

    /// <summary>Relative to the object, which can be mirrored. Unless they are selected at random, only the first one is used.</summary>
    public List<Vector2> positions = [];
    public bool spawnInrandomPosition;
    public bool activated;

    private Sprite? sprite;

    /// <summary>Shows a particle immediately, even if this component isn't activated.</summary>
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
        if (accumulator.IsDue(Time.Delta)) ForceSpawnParticle();
    }
}
