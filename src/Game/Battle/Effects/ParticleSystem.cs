using Quellmarch.Battlefield;
using Quellmarch.Meta;

namespace Quellmarch.Effects;

/// <summary>
/// The particles of a battle, all created at its start. If none is free, the effect is skipped, so every <c>Spawn</c> can return
/// null.
/// </summary>
public sealed class ParticleSystem : Component
{
    public const string ParticleSystemTag = "ParticleSystem";

    /// <summary>One number for each graphics quality.</summary>
    public static readonly int[] DefaultMaxParticles = [150, 200, 300];

    private static ParticleSystem? instance;

    /// <summary>By default, the generic particle of the effects controller is used.</summary>
    public Template? particleTemplate;

    private readonly List<ParticleScript> allParticles = [];
    private readonly Stack<ParticleScript> freeParticles = [];
    private bool inited;

    static ParticleSystem() => GameLoop.OnReset(() => (instance, SpawnParticlesEnabled) = (null, true));

    /// <summary>If false, no particles are available. For developers.</summary>
    public static bool SpawnParticlesEnabled { get; set; } = true;

    /// <summary>The particle system of the scene, created if there is none.</summary>
    public static ParticleSystem Instance
    {
        get
        {
            if (instance != null) return instance;
            var home = SceneObject.FindByTag(ParticleSystemTag);
            if (home == null) home = new SceneObject("~ParticleSystem") { Tag = ParticleSystemTag };
            return instance = home.AddComponentIfNotExist<ParticleSystem>();
        }
    }

    /// <summary>Null in a scene without one.</summary>
    internal Template? Template
    {
        get
        {
            Init();
            return particleTemplate;
        }
    }

    /// <summary>The traces that dead units leave on the ground.</summary>
    public Traces Traces => Object.AddComponentIfNotExist<Traces>();

    public int MaxParticlesCount { get; private set; }

    public int RunningParticles => allParticles.Count - freeParticles.Count;

    /// <summary>Creates the particles, once. In a scene without a particle template, there are none.</summary>
    public void Init()
    {
        if (inited) return;
        if (particleTemplate == null)
        {
            var world = UniqueGameObjects.GetWorld();
            var controller = world == null ? null : world.EffectsController;
            if (controller == null || controller.genericParticleTemplate == null) return;
            particleTemplate = controller.genericParticleTemplate;
        }
        inited = true;
        IncreaseParticles(DefaultMaxParticles[(int)GameQuality.GraphicsQuality]);
    }

    /// <summary>A reset particle, for which the caller sets a position and a life time.</summary>
    public ParticleScript? Spawn()
    {
        var particle = GetParticle();
        if (particle != null) particle.Reset();
        return particle;
    }

    /// <summary>The position contains the point on the ground and the height above it.</summary>
    public ParticleScript? Spawn(SceneObject? creator, Vector3 position, Vector3 direction,
        in ProjectileParticleConfiguration particleConfiguration, float initialAlpha)
    {
        if (GetParticle() is not ProjectileParticleScript particle) return null;
        // If this fails, the particle has no life time and is free again in the next frame.
        particle.Spawn(position, direction, particleConfiguration);
        particle.CheckVisibility();
        return particle;
    }

    public ParticleScript? Spawn(SceneObject? creator, Vector3 position, Vector3 direction, ParticleConfigurationAsset config) =>
        Spawn(creator, position, direction, config.configuration, 1);

    public void IncreaseParticles(int count)
    {
        MaxParticlesCount += count;
        for (var i = 0; i < count; i++)
        {
            var particle = particleTemplate!.Instantiate(Object).Get<ParticleScript>();
            if (particle == null) throw new InvalidOperationException($"The template {particleTemplate.Name} has no {nameof(ParticleScript)}");
            particle.Deactivate();
            allParticles.Add(particle);
            freeParticles.Push(particle);
        }
    }

    /// <summary>Removes the newest particles immediately, whatever they show.</summary>
    public void DecreaseParticles(int count)
    {
        MaxParticlesCount = Math.Max(0, MaxParticlesCount - count);
        var dropped = allParticles.Skip(MaxParticlesCount).ToHashSet();
        var free = freeParticles.Where(p => !dropped.Contains(p)).Reverse().ToList();
        allParticles.RemoveAll(dropped.Contains);
        freeParticles.Clear();
        foreach (var particle in free) freeParticles.Push(particle);
        foreach (var particle in dropped) particle.Object.Destroy();
    }

    protected override void OnCreate() => Init();

    protected override void OnFrame()
    {
        if (Time.Delta <= 0) return;
        foreach (var particle in allParticles)
        {
            // A disabled particle waits for its start.
            if (!particle.IsRunning || !particle.Object.ActiveSelf) continue;
            particle.ParticleUpdate(Time.Delta);
            if (particle.TimeToLive > 0) continue;
            particle.Deactivate();
            freeParticles.Push(particle);
        }
    }

    private ParticleScript? GetParticle()
    {
        if (!SpawnParticlesEnabled) return null;
        Init();
        if (!freeParticles.TryPop(out var particle)) return null;
        particle.Activate();
        return particle;
    }
}
