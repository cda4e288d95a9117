using Quellmarch.Engine.Content;

namespace Quellmarch.Combat;

/// <summary>One clip or sound of a hit.</summary>
public struct ProjectileHitConfiguration
{
    public ProjectileHitConfiguration() { }

    /// <summary>Has a <see cref="ProjectileHitScript"/>. Without a template, only the sound is played.</summary>
    public Template? hitTemplate;
    [NameOf("clip")] public string groundHitAnimationName = "";
    [NameOf("clip")] public string airHitAnimationName = "";
    /// <summary>(0, 0, 0) keeps the size.</summary>
    public Vector3 scale;
    /// <summary>In seconds; with 0 it ends with the clip.</summary>
    public float fadeOutTime;
    /// <summary>Rotates the clip to the direction of the projectile.</summary>
    public bool useProjectileDirection;
    [NameOf("sound")] public string soundName = "";
    public float yAdjust;
    /// <summary>The clip starts at a random frame up to this one.</summary>
    public int maxRandomStartAnimationFrame;
}
