using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Settings;

namespace Quellmarch.Bosses;

/// <summary>A thrown rock that blocks the way until it is destroyed or falls apart.</summary>
[Requires(typeof(HealthBehaviour))]
public sealed partial class RaadBossPowerRockObstacleScript : Component, Poolable, IConfigurationReceiver
{
    [Setting("duration?")] private readonly Accumulator duration = new() { total = 10 };

    /// <summary>Protects the rock from the impact of its own bomb.</summary>
    private readonly Accumulator invulnerableTime = new() { total = 0.1f };

    private HealthBehaviour health = null!;

    public void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        duration.Reset();
    }

    public void OnPooled() => duration.Reset();

    protected override void OnCreate() => health = Get<HealthBehaviour>()!;

    protected override void OnEnable()
    {
        health.Invulnerable = true;
        invulnerableTime.Reset();
    }

    protected override void OnPhysicsStep()
    {
        if (!invulnerableTime.IsFull())
        {
            invulnerableTime.Increase(Time.Delta);
            if (invulnerableTime.IsFull()) health.Invulnerable = false;
        }
        if (!health.IsAlive()) return;
        duration.Increase(Time.Delta);
        if (duration.IsFull()) health.ForceKill(); // nobody has beaten it
    }
}
