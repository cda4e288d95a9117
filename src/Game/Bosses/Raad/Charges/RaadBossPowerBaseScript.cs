using Quellmarch.Engine;

namespace Quellmarch.Bosses;

/// <summary>A charge of the Raad's boss: it ripens on the field, can be broken until it is ripe, and then is fired.</summary>
public abstract class RaadBossPowerBaseScript : Component
{
    public RaadBossPowerChargeView? view;
    public RaadBossPowerAttack attack = null!;

    /// <summary>Its place in its group, which sets it.</summary>
    [NotAuthored] public int index;

    /// <summary>Fired as soon as it is ripe. Its group sets it.</summary>
    [NotAuthored] public bool autoFire;

    /// <summary>In every step while it is ripe and nobody fires it.</summary>
    public Event<RaadBossPowerBaseScript> EventLoadCompleted { get; } = new();

    /// <summary>Broken while it ripened.</summary>
    public Event<RaadBossPowerBaseScript> EventLoadAborted { get; } = new();

    public Event<RaadBossPowerBaseScript> EventDestroyCompleted { get; } = new();
    public Event<RaadBossPowerBaseScript> EventFireCompleted { get; } = new();

    public RaadBossPowerAttack GetAttack() => attack;

    public abstract void Spawn();
    public abstract void StartLoading();
    public abstract void StopLoading();
    public abstract void DestroyPower();
    public abstract bool IsLoaded();
    public abstract void Fire();

    /// <summary>From 0 to 1.</summary>
    public abstract float GetCurrentCharge();

    /// <summary>Hides all of it. Shown again, its view still waits for <see cref="StartLoading"/>.</summary>
    public virtual void SetHidden(bool hidden)
    {
        if (hidden && view != null) view.SetHidden(true);
        if (attack != null) attack.SetHidden(hidden);
    }
}
