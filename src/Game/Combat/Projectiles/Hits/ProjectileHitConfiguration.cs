using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;

namespace Quellmarch.Combat;

/// <summary>One clip or sound of a hit.</summary>
public struct ProjectileHitConfiguration
{
    public ProjectileHitConfiguration() { }

    /// <summary>Carries a <see cref="ProjectileHitScript"/>. Without one the sound is all there is.</summary>
    public Template? hitTemplate;
    [NameOf("clip")] public string groundHitAnimationName = "";
    [NameOf("clip")] public string airHitAnimationName = "";
    /// <summary>(0, 0, 0) leaves the size alone.</summary>
    public Vector3 scale;
    /// <summary>Seconds; 0 ends with the clip.</summary>
    public float fadeOutTime;
    /// <summary>Turns the clip to where the projectile flew.</summary>
    public bool useProjectileDirection;
    [NameOf("sound")] public string soundName = "";
    public float yAdjust;
    /// <summary>The clip starts with any of its frames up to this one.</summary>
    public int maxRandomStartAnimationFrame;
}
