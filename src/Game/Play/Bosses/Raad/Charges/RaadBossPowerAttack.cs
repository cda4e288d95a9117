namespace Quellmarch.Bosses;

/// <summary>What happens when the boss of the Raad fires a charge.</summary>
public abstract class RaadBossPowerAttack : Component
{
    public Event<RaadBossPowerAttack> EventDestroyCompleted { get; } = new();
    public Event<RaadBossPowerAttack> EventDoAttackCompleted { get; } = new();

    public virtual void Spawn() { }

    public abstract void DoAttack();
    public abstract void OnStartLoading();
    public abstract void OnStopLoading();
    public abstract void DestroyPower();

    /// <summary>In seconds.</summary>
    public abstract float GetAttackDuration();

    public abstract void SetHidden(bool hidden);
}
