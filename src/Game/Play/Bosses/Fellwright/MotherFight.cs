using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Hud;

namespace Quellmarch.Bosses;

/// <summary>The fight against the mother from the great egg. She calls her brood when she has lost enough health.</summary>
public sealed class MotherFight : Component
{
    /// <summary>Her panel.</summary>
    public Template viewTemplate = null!;

    /// <summary>She calls each time her health falls to one of these percentages. The highest one is first.</summary>
    public float[] callsAt = [];

    /// <summary>When she falls, so does the rest of her egg.</summary>
    public ShakeCameraParameters fall = new() { time = 1.2f, magnitude = 8 };

    private HealthBehaviour health = null!;
    private BossFightView? view;
    private int calls;

    /// <summary>Raised when she calls her brood.</summary>
    public Event EventCall { get; } = new();

    protected override void OnCreate()
    {
        health = Get<HealthBehaviour>()!;
        health.EventDeath.Add(_ => OnDeath());
    }

    protected override void OnStart() => view = BossFightView.Open(viewTemplate, health);

    protected override void OnPhysicsStep()
    {
        if (calls == callsAt.Length || !health.IsAlive() || !health.IsLessThan(callsAt[calls] / 100)) return;
        calls++;
        EventCall.Raise();
    }

    protected override void OnFrame()
    {
        if (view != null) view.SetCurrentHealth(health.GetFactor());
    }

    private void OnDeath()
    {
        if (view != null) view.Hide();
        fall.Shake(Transform.Position);
    }
}
