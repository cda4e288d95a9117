using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;

namespace Quellmarch.Stages;

/// <summary>Tells the player who can break the egg while those who are shooting at it hardly scratch it.</summary>
public sealed class ToughShellHint : Component
{
    [NameOf("text")] private const string Hint = "HINT_TOUGH_SHELL";

    private const float LookSeconds = 10, Scratch = 0.01f; // of its health within that time

    private const float OverShell = 120, BelowClock = 130; // from the egg, and from the upper edge of the view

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
            player.ShowErrorFeedback(FindPlace(), Hint);
    }

    private Vector2 FindPlace()
    {
        var place = Transform.Position.ToVector2() + new Vector2(0, OverShell);
        return UniqueGameObjects.GetWorldCamera() is { } camera ? place with { Y = Math.Min(place.Y, camera.View.Top - BelowClock) } : place;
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
