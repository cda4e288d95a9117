using Quellmarch.Presentation;

namespace Quellmarch.Effects;

/// <summary>
/// The traces of dead units on the ground. They stay for a long time, so they have their own particles and don't take any from the
/// battle. When all are in use, the oldest one is replaced.
/// </summary>
public sealed class Traces : Component
{
    private const int Most = 160;

    private readonly List<ProjectileParticleScript> all = [];
    private int next;

    /// <summary>The angle depends on the position instead of a random number, because pictures must not influence the course of a battle.</summary>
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
