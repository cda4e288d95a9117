using Quellmarch.Engine;

namespace Quellmarch.Bosses;

/// <summary>What a charge of the Raad's boss does when he fires it.</summary>
public abstract class RaadBossPowerAttack : Component
{
    public Event<RaadBossPowerAttack> EventDestroyCompleted { get; } = new();
    public Event<RaadBossPowerAttack> EventDoAttackCompleted { get; } = new();

    public virtual void Spawn() { }

    public abstract void DoAttack();
    public abstract void OnStartLoading();
    public abstract void OnStopLoading();
    public abstract void DestroyPower();

    /// <summary>Seconds.</summary>
    public abstract float GetAttackDuration();

    public abstract void SetHidden(bool hidden);
}
