using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

/// <summary>Receives each hit on its unit before the damage is applied, and can change it.</summary>
public abstract class HitModifier : BaseDurationModifier
{
    private readonly Action<HealthBehaviour.HealthEvent> damageHandler;
    private HealthBehaviour? health;

    protected HitModifier() => damageHandler = OnDamage;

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

    protected abstract void OnDamage(HealthBehaviour.HealthEvent hit);
}
