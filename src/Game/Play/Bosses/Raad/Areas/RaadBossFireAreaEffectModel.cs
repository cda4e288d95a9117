using Quellmarch.Combat;
using Quellmarch.Effects;

namespace Quellmarch.Bosses;

/// <summary>Ground that the boss of the Raad has set on fire. If the fire is put out early, the flames disappear immediately.</summary>
public sealed class RaadBossFireAreaEffectModel : MechaFlamewalkerFireAreaEffectModel
{
    private readonly List<(ParticleScript Flame, double End)> particles = [];

    public override void Hide(Action<AreaEffectModel>? onComplete)
    {
        base.Hide(onComplete);
        foreach (var (flame, end) in particles)
            if (Time.Now < end) flame.Stop(); // after that, the particle may belong to a different fire
        particles.Clear();
    }

    protected override void OnParticleSpawned(ParticleScript particle)
    {
        base.OnParticleSpawned(particle);
        particles.Add((particle, Time.Now + particle.TimeToLive));
    }
}
