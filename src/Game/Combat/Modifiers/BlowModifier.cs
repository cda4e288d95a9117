using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

/// <summary>Hears of each blow against its unit before it hurts, and may change it.</summary>
public abstract class BlowModifier : BaseDurationModifier
{
    private readonly Action<HealthBehaviour.HealthEvent> damageHandler;
    private HealthBehaviour? health;

    protected BlowModifier() => damageHandler = OnDamage;

    public override void OnAdded(ModifiersBehaviour modifiers)
    {
        base.OnAdded(modifiers);
        health = modifiers.Get<HealthBehaviour>();
        if (health != null) health.EventPreProcessDamage.Add(damageHandler);
    }

    public override void OnRemoved(ModifiersBehaviour modifiers)
    {
        if (health != null) health.EventPreProcessDamage.Remove(damageHandler);
        health = null;
        base.OnRemoved(modifiers);
    }

    protected abstract void OnDamage(HealthBehaviour.HealthEvent blow);
}
