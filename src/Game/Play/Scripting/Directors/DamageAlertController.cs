using System.Runtime.InteropServices;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Hud;

namespace Quellmarch.Scripting;

/// <summary>Is told when something that must not fall is attacked.</summary>
public interface AlertObserver : IEngineObject
{
    void OnAlert();
}

/// <summary>
/// Sounds the alarm when one of the watched structures is hit, with a pause between two alarms. If the HUD has no alarm, it is silent.
/// </summary>
public sealed class DamageAlertController : Component
{
    /// <summary>There is no alarm while the one who is hit has a larger part of its health than this.</summary>
    public float below = 1;

    private readonly List<HealthBehaviour> healths = [];
    private readonly List<AlertObserver> observers = [];
    private readonly Accumulator delayBetweenAlerts = new() { total = 0.7f };
    private HudAlertViewScript? alertView;

    public ReadOnlySpan<HealthBehaviour> Healths => CollectionsMarshal.AsSpan(healths);

    public void Configure(HealthBehaviour health)
    {
        delayBetweenAlerts.Fill();
        if (alertView == null) alertView = UniqueGameObjects.GetHudAlertView();
        if (healths.Contains(health)) return;
        healths.Add(health);
        health.EventDamageReceived.Add(HandleDamageEvent);
        health.EventDestroyed.Add(HandleTargetDestroyed);
    }

    public void AddObserver(AlertObserver observer) => observers.Add(observer);

    public void RemoveObserver(AlertObserver observer) => observers.Remove(observer);

    protected override void OnPhysicsStep() => delayBetweenAlerts.Increase(Time.Delta);

    protected override void OnDestroy()
    {
        foreach (var health in healths.ToArray())
            if (health != null) HandleTargetDestroyed(health);
    }

    private void HandleDamageEvent(HealthBehaviour health, DamageData damage)
    {
        if (alertView == null || !delayBetweenAlerts.IsFull() || health.GetFactor() > below) return;
        delayBetweenAlerts.Deplete();
        alertView.PlayAlertAnimation();
        observers.RemoveAll(static observer => !Exists(observer));
        foreach (var observer in observers) observer.OnAlert();
    }

    private void HandleTargetDestroyed(HealthBehaviour health)
    {
        health.EventDamageReceived.Remove(HandleDamageEvent);
        health.EventDestroyed.Remove(HandleTargetDestroyed);
        healths.Remove(health);
    }
}
