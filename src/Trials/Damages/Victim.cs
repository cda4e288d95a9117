using Quellmarch.Battlefield;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Makes an enemy last for ever and count what it loses. Unless it fights back, it stands still.</summary>
internal sealed class Victim : Component
{
    private const float Plenty = 1e8f;
    private const float Outright = 100_000; // no weapon that isn't meant to kill does so much at once

    private TargetableBehaviour target = null!;

    /// <summary>Infinite after a hit that kills everybody.</summary>
    public float Lost { get; private set; }

    public static Victim Bring(Template enemy, Vector2 place, bool fightsBack = false)
    {
        var unit = PoolManager.Spawn(enemy)!;
        unit.Transform.Place(place.ToVector3());
        unit.Get<ActionsBehaviour>()?.Enabled = fightsBack;
        return unit.Add<Victim>();
    }

    protected override void OnCreate()
    {
        target = GetInChildren<TargetableBehaviour>()!;
        if (target.playerName != Players.PLAYER_1) target.ChangePlayer(Players.PLAYER_1);
        var health = target.health!;
        health.initHealth = health.currentHealth = Plenty;
        health.EventPreProcessDamage.Add(Survive);
        health.EventDamageReceived.Add((_, hit) => Lost += hit.damage);
    }

    /// <summary>Nobody hides, sinks, closes or waits for a click. That depends on the moment, and here only the weapons count.</summary>
    protected override void OnPhysicsStep()
    {
        (target.Enabled, target.canBeTarget, target.isAutotargetable) = (true, true, true);
        (target.health!.Enabled, target.health.Invulnerable) = (true, false);
    }

    private void Survive(HealthBehaviour.HealthEvent hit)
    {
        if (!hit.damageData.instakill && hit.damageData.damage < Outright) return;
        (hit.damageData.instakill, hit.damageData.damage, Lost) = (false, 0, float.PositiveInfinity);
    }
}
