using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

/// <summary>Heals a fraction of the unit's health after an invisible delay.</summary>
public sealed class DelayedHealingModifier : DelayedModifier
{
    private readonly Action<BaseHealingModifier> modifierConfigurator;
    private Template? otherModifierEffectTemplate;
    private float otherModifierDuration;
    private float healthHealingPercentage; // a fraction; 1 is the full health

    public DelayedHealingModifier() => modifierConfigurator = ConfigureHealing;

    public void Configure(Template? effectControllerTemplate, float delayDuration, float duration, float totalHealth)
    {
        Configure(null, delayDuration);
        otherModifierEffectTemplate = effectControllerTemplate;
        otherModifierDuration = duration;
        healthHealingPercentage = totalHealth;
    }

    public override void AddDelayedModifier()
    {
        if (target != null) ModifierUtils.AddModifier(target, OwnIdentifier + "_AfterDelay", modifierConfigurator);
    }

    private void ConfigureHealing(BaseHealingModifier healing)
    {
        var health = target!.Get<HealthBehaviour>();
        healing.Configure(otherModifierEffectTemplate, otherModifierDuration, health == null ? 0 : health.initHealth * healthHealingPercentage);
    }
}
