using Quellmarch.Engine.Sprites;

namespace Quellmarch.Toolbox;

/// <summary>Releases one object after the other; each of them ends by itself.</summary>
public sealed class GenericParticleSpawnerScript : Component
{
    public Template particleTemplate = null!;
    public Accumulator spawnParticleCooldown = new() { total = 0.04f };
    public Sprite? sprite;

    /// <summary>To both sides.</summary>
    public float maxRandomX;

    protected override void OnEnable()
    {
        if (sprite == null) sprite = Get<Sprite>();
    }

    protected override void OnLateFrame()
    {
        if (!spawnParticleCooldown.IsDue(Time.Delta)) return;
        var spawned = PoolManager.Spawn(particleTemplate);
        if (spawned == null) return;
        spawned.Transform.Place(Transform.Shown + new Vector3(Rng.Range(-maxRandomX, maxRandomX), 0, 0));
        spawned.Transform.Angle = Transform.Angle;
        spawned.Transform.LocalScale = Transform.LocalScale;
        var other = spawned.Get<Sprite>();
        if (sprite != null && other != null) other.Scale = sprite.Scale;
    }
}
