namespace Quellmarch.Bosses;

/// <summary>A charge of the Raad's boss. It grows on the field, and can be destroyed until it is full. Then it is fired.</summary>
public abstract class RaadBossPowerBaseScript : Component
{
    public RaadBossPowerChargeView? view;
    public RaadBossPowerAttack attack = null!;

    /// <summary>Its index in its group, which sets it.</summary>
    [NotAuthored] public int index;

    /// <summary>Fires the charge as soon as it is full. Its group sets this.</summary>
    [NotAuthored] public bool autoFire;

    /// <summary>Raised in every step while the charge is full but not fired.</summary>
    public Event<RaadBossPowerBaseScript> EventLoadCompleted { get; } = new();

    /// <summary>Raised when the charge is destroyed before it is full.</summary>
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

    /// <summary>Hides the whole charge. When it is shown again, its view still waits for <see cref="StartLoading"/>.</summary>
    public virtual void SetHidden(bool hidden)
    {
        if (hidden && view != null) view.SetHidden(true);
        if (attack != null) attack.SetHidden(hidden);
    }
}
