using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

public struct UnitShieldModifierConfiguration
{
    public Template? effectTemplate;
    public float shieldHitpoints;
    /// <summary>The initial time in seconds during which hits don't wear down the shield.</summary>
    public float invulnerableTime;
    public float shieldDuration;
}

/// <summary>
/// Absorbs hits before armor is applied, until its limit is reached. The hit that breaks it is still absorbed completely. If there
/// are several shields, the oldest one absorbs the hit.
/// </summary>
public abstract class BaseShieldModifier : BaseDurationModifier
{
    private readonly Action<HealthBehaviour.HealthEvent> damageHandler;
    private readonly Accumulator invulnerableCooldown = new();

    protected float shieldHitpoints = 500;
    protected float invulnerableTime;
    protected HealthBehaviour? targetHealth;

    private float currentDamageRecieved;
    private bool invulnerable;
    private bool shieldComplete;

    protected BaseShieldModifier() => damageHandler = OnDamage;

    public float CurrentDamageRecieved => currentDamageRecieved;

    public void Configure(UnitShieldModifierConfiguration shieldConfiguration)
    {
        Configure(shieldConfiguration.effectTemplate, shieldConfiguration.shieldDuration);
        shieldHitpoints = shieldConfiguration.shieldHitpoints;
        invulnerableTime = shieldConfiguration.invulnerableTime;
        invulnerable = invulnerableTime > 0;
        invulnerableCooldown.Reset();
        currentDamageRecieved = 0;
    }

    /// <summary>Reduces the damage of the hit and returns by how much.</summary>
    public abstract float AbsorbDamage(HealthBehaviour.HealthEvent healthEvent);

    /// <summary>Called with the absorbed damage.</summary>
    public virtual void BeforeProcessDamage(float damage) { }

    /// <summary>On a unit without health, the shield is only visible and protects nothing.</summary>
    public override void OnAdded(ModifiersBehaviour modifiers)
    {
        base.OnAdded(modifiers);
        targetHealth = modifiers.Get<HealthBehaviour>();
        if (targetHealth != null) targetHealth.EventPreProcessDamage.Add(damageHandler);
        invulnerableCooldown.total = invulnerableTime;
        invulnerableCooldown.Reset();
        invulnerable = true;
        shieldComplete = false;
        var regeneration = modifiers.Get<UnitPassiveRegenerationBehaviour>();
        if (regeneration != null) regeneration.idleTimeToStart.Fill();
    }

    public override void OnUpdated(ModifiersBehaviour modifiers)
    {
        base.OnUpdated(modifiers);
        if (!IsOn(modifiers)) return;
        if (invulnerable)
        {
            invulnerableCooldown.Increase(Time.Delta);
            invulnerable = !invulnerableCooldown.IsFull();
        }
        if (shieldComplete) RemoveFromModifiers(modifiers);
    }

    public override void OnRemoved(ModifiersBehaviour modifiers)
    {
        if (targetHealth != null) targetHealth.EventPreProcessDamage.Remove(damageHandler);
        targetHealth = null;
        shieldComplete = false;
        base.OnRemoved(modifiers);
    }

    private void OnDamage(HealthBehaviour.HealthEvent healthEvent)
    {
        // An earlier handler of the same hit may have removed the shield.
        if (shieldComplete || targetHealth == null) return;
        var absorbed = AbsorbDamage(healthEvent);
        BeforeProcessDamage(absorbed);
        if (absorbed > 0 && modifierEffectsController != null) modifierEffectsController.OnDamageReceived();
        if (invulnerable) return;
        currentDamageRecieved += absorbed;
        if (currentDamageRecieved < shieldHitpoints) return;
        currentDamageRecieved = shieldHitpoints;
        shieldComplete = true;
    }
}

/// <summary>Absorbs every hit, but doesn't protect against instant kills.</summary>
public class UnitShieldModifier : BaseShieldModifier
{
    public override float AbsorbDamage(HealthBehaviour.HealthEvent healthEvent)
    {
        var absorbed = healthEvent.damageData.damage;
        healthEvent.damageData.damage = 0;
        return absorbed;
    }
}

/// <summary>Lets one type of hit through.</summary>
public sealed class AbsorbRangeTypeDamageModifier : UnitShieldModifier
{
    public RangeType ignoredRangeType;

    public override float AbsorbDamage(HealthBehaviour.HealthEvent healthEvent) =>
        healthEvent.damageData.rangeType == ignoredRangeType ? 0 : base.AbsorbDamage(healthEvent);
}
