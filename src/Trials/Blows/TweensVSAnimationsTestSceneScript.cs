using Quellmarch.Effects;

namespace Quellmarch.Developer;

/// <summary>Creates a number of particles, one after the other, as clips or as fading sprites, in order to compare them.</summary>
internal sealed class TweensVSAnimationsTestSceneScript : Component
{
    public int particleNumber;
    public ProjectileParticleConfiguration dashParticleConfiguration = new();

    private readonly Accumulator acum = new() { total = 0.1f };
    private int particles; // created so far

    public void SpawnParticle() => ParticleSystem.Instance.Spawn(Object, Transform.Position with { Z = 0 }, Vector3.UnitX, dashParticleConfiguration, 1);

    protected override void OnFrame()
    {
        if (!acum.IsDue(Time.Delta)) return;
        if (particles >= particleNumber) return;
        SpawnParticle();
        particles++;
    }
}
