using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

public struct ShieldModifierConfiguration
{
    public float shieldHitpoints;

    /// <summary>Seconds between the last absorbed hit and the start of recharging.</summary>
    public float reloadShieldCooldown;
    public float regenPerSeconds;
    public int level;

    /// <summary>The initial time in seconds during which hits don't wear down the shield.</summary>
    public float invulnerableTime;
}

/// <summary>
/// Absorbs every hit until it breaks, including the last one. Some time later it recharges, and it works again when it has recovered
/// everything that it absorbed.
/// </summary>
public sealed class ShieldModifier : BaseModifier
{
    private readonly Action<HealthBehaviour.HealthEvent> damageHandler;
    private readonly Accumulator reactivateCooldown = new(), invulnerableCooldown = new();
    private ShieldModifierConfiguration configuration;
    private HealthBehaviour? targetHealth;
    private float currentDamageRecieved;
    private bool shieldActivated;

    public ShieldModifier() => damageHandler = ProcessDamage;

    /// <summary>Whether the shield is up, so that hits don't reach the unit.</summary>
    public bool IsActivated => shieldActivated;

    public float CurrentDamageRecieved => currentDamageRecieved;

    private ShieldModifierEffectsControllerScript? ShieldFx => modifierEffectsController as ShieldModifierEffectsControllerScript;

    public void Configure(Template? effectTemplate, ShieldModifierConfiguration shieldConfiguration)
    {
        modifierEffectControllerTemplate = effectTemplate;
        Configure(shieldConfiguration);
    }

    /// <summary>A higher level restores the shield completely.</summary>
    public void Reconfigure(ShieldModifierConfiguration shieldConfiguration)
    {
        if (shieldConfiguration.level <= configuration.level) return;
        Configure(shieldConfiguration);
        RefreshShield();
    }

    public void RefreshShield()
    {
        currentDamageRecieved = 0;
        reactivateCooldown.Deplete();
        ActivateShield();
    }

    public override void OnAdded(ModifiersBehaviour modifiers)
    {
        base.OnAdded(modifiers);
        targetHealth = modifiers.Get<HealthBehaviour>();
        if (targetHealth != null) targetHealth.EventPreProcessDamage.Add(damageHandler);
        invulnerableCooldown.Deplete();
        RefreshShield();
    }

    public override void OnRemoved(ModifiersBehaviour modifiers)
    {
        if (targetHealth != null) targetHealth.EventPreProcessDamage.Remove(damageHandler);
        targetHealth = null;
        base.OnRemoved(modifiers);
    }

    public override void OnUpdated(ModifiersBehaviour modifiers)
    {
        base.OnUpdated(modifiers);
        invulnerableCooldown.Increase(Time.Delta);
        reactivateCooldown.Increase(Time.Delta);
        if (reactivateCooldown.IsFull()) RegenerateShield();
    }

    private void RegenerateShield()
    {
        currentDamageRecieved = Math.Max(0, currentDamageRecieved - configuration.regenPerSeconds * Time.Delta);
        if (currentDamageRecieved == 0 && !shieldActivated) ActivateShield();
    }

    private void Configure(ShieldModifierConfiguration shieldConfiguration)
    {
        configuration = shieldConfiguration;
        reactivateCooldown.total = configuration.reloadShieldCooldown;
        invulnerableCooldown.total = configuration.invulnerableTime;
        invulnerableCooldown.Deplete();
    }

    /// <summary>Hits on the unit while the shield is down don't delay its return.</summary>
    private void ProcessDamage(HealthBehaviour.HealthEvent healthEvent)
    {
        if (!shieldActivated) return;
        var damage = healthEvent.damageData.damage;
        healthEvent.damageData.damage = 0;
        if (modifierEffectsController != null) modifierEffectsController.OnDamageReceived();
        if (!invulnerableCooldown.IsFull()) return;
        reactivateCooldown.Deplete();
        currentDamageRecieved += damage;
        if (currentDamageRecieved < configuration.shieldHitpoints) return;
        currentDamageRecieved = configuration.shieldHitpoints;
        DeactivateShield();
    }

    private void ActivateShield()
    {
        shieldActivated = true;
        if (ShieldFx is { Exists: true } fx) fx.ActivateShield();
    }

    private void DeactivateShield()
    {
        shieldActivated = false;
        if (ShieldFx is { Exists: true } fx) fx.DeactivateShield();
    }
}
