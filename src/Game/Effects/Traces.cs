using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Presentation;

namespace Quellmarch.Effects;

/// <summary>
/// What the dead leave on the ground. It lies there for long, so it has particles of its own and takes none from the
/// fight; when all lie, the oldest gives way.
/// </summary>
public sealed class Traces : Component
{
    private const int Most = 160;

    private readonly List<ProjectileParticleScript> all = [];
    private int next;

    /// <summary>Its place decides how it is turned, not chance: pictures may not change the course of a battle.</summary>
    public void Leave(Vector2 place, in ProjectileParticleConfiguration trace)
    {
        var template = ParticleSystem.Instance.Template;
        if (!ParticleSystem.SpawnParticlesEnabled || template == null) return;
        var particle = Next(template);
        particle.Activate();
        particle.Spawn(place.ToVector3(), Vector3.UnitX, trace);
        var kind = (int)(MathF.Abs(place.X) * 7 + MathF.Abs(place.Y) * 13);
        particle.sprite!.FlipX = kind % 2 == 0;
        particle.sprite.SetScale(0.6f + kind % 7 * 0.11f);
    }

    protected override void OnFrame()
    {
        foreach (var particle in all)
        {
            if (!particle.IsRunning) continue;
            particle.ParticleUpdate(Time.Delta);
            if (particle.TimeToLive <= 0) particle.Deactivate();
        }
    }

    private ProjectileParticleScript Next(Template template)
    {
        if (all.Count < Most)
        {
            all.Add(template.Instantiate(Object).Get<ProjectileParticleScript>()!);
            return all[^1];
        }
        next = (next + 1) % Most;
        return all[next];
    }
}
