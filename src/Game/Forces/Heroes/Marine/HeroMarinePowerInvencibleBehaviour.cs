using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>A shield that blocks every hit. With upgrades, it returns damage, and heals him when it ends.</summary>
public sealed partial class HeroMarinePowerInvencibleBehaviour : AnimatedHeroPowerBehaviour
{
    /// <summary>The shield's picture.</summary>
    public Template? decalTemplate;

    public ProjectileParticleConfiguration returnDamageParticle = new();
    [NameOf("sound")] public string returnDamageSoundName = "";
    public Template? healingShieldSpecialEffectController;

    private readonly Action<HeroMarinePassiveReturnDamageModifier> returnConfigurator;
    private readonly Action<DelayedHealingModifier> healingConfigurator;
    private readonly Action<HeroMarinePowerInvencibleModifier> shieldConfigurator;

    [Setting("duration")] private float modifierDuration;
    [Setting("power1SpecialReturnDamage.enabled", false)] private bool returnDamageSpecialActive;
    [Setting("power1SpecialReturnDamage.damagePercentReturned")] private float returnDamageSpecialdamagePercentReturned; // from 0 to 1
    [Setting("power1SpecialReturnDamage.damageType")] private DamageType returnDamageSpecialdamageType;
    [Setting("power1SpecialShieldHealing.enabled", false)] private bool healingShieldSpecialActive;
    [Setting("power1SpecialShieldHealing.healthPercentageHealed")] private float healingShieldSpecialPercentageHealed; // from 0 to 1
    [Setting("power1SpecialShieldHealing.duration")] private float healingShieldSpecialDuration;

    public HeroMarinePowerInvencibleBehaviour()
    {
        returnConfigurator = ConfigureReturn;
        healingConfigurator = healing => healing.Configure(
            healingShieldSpecialEffectController, modifierDuration, healingShieldSpecialDuration, healingShieldSpecialPercentageHealed);
        shieldConfigurator = shield => shield.Configure(decalTemplate, modifierDuration);
    }

    public void PowerInvencible()
    {
        if (modifiers == null) return;
        // Added before the shield, because it needs the original damage of each hit.
        if (returnDamageSpecialActive) ModifierUtils.AddModifier(modifiers, null, returnConfigurator);
        if (healingShieldSpecialActive) ModifierUtils.AddModifier(modifiers, nameof(DelayedHealingModifier), healingConfigurator);
        ModifierUtils.AddModifier(modifiers, null, shieldConfigurator);
    }

    protected override void StartPower()
    {
        PowerInvencible();
    }

    private void ConfigureReturn(HeroMarinePassiveReturnDamageModifier modifier) =>
        modifier.Configure(new HeroMarinePassiveReturnDamageModifierConfiguration
        {
            effectParticle = returnDamageParticle,
            duration = modifierDuration,
            returnDamagePercentage = returnDamageSpecialdamagePercentReturned,
            damageType = returnDamageSpecialdamageType,
            returnDamageSoundName = returnDamageSoundName,
        });
}
