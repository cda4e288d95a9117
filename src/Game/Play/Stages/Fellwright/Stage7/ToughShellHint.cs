using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Squads;

namespace Quellmarch.Stages;

/// <summary>Tells the player who can break the egg while those who are shooting at it hardly scratch it.</summary>
public sealed class ToughShellHint : Component
{
    [NameOf("text")] private const string Hint = "HINT_TOUGH_SHELL";

    private const float LookSeconds = 10, Scratch = 0.01f; // of its health within that time

    private static readonly Vector2 overShell = new(0, 120);

    private readonly Accumulator look = new() { total = LookSeconds };
    private HealthBehaviour health = null!;
    private float before;
    private bool isHit;

    protected override void OnCreate()
    {
        health = Get<HealthBehaviour>()!;
        health.EventDamageReceived.Add(OnHit);
    }

    protected override void OnDestroy()
    {
        if (health != null) health.EventDamageReceived.Remove(OnHit);
    }

    protected override void OnPhysicsStep()
    {
        if (!isHit) return;
        look.Increase(Time.Delta);
        if (!look.IsFull()) return;
        isHit = false;
        if (health.IsAlive() && before - health.currentHealth < Scratch * health.initHealth && UniqueGameObjects.GetMainPlayer() is ArmyPlayerController player)
            player.ShowErrorFeedback(Transform.Position.ToVector2() + overShell, Hint);
    }

    /// <summary>The time runs from the first hit after a look.</summary>
    private void OnHit(HealthBehaviour egg, DamageData hit)
    {
        if (isHit) return;
        isHit = true;
        before = egg.currentHealth;
        look.Reset();
    }
}
