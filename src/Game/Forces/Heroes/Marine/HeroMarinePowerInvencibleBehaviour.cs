using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>A shield that blocks every hit. With upgrades, it returns damage, and heals him when it ends.</summary>
public class HeroMarinePowerInvencibleBehaviour : AnimatedHeroPowerBehaviour
{
    /// <summary>The shield's picture.</summary>
    public Template? decalTemplate;

    public ProjectileParticleConfiguration returnDamageParticle = new();
    [NameOf("sound")] public string returnDamageSoundName = "";
    public Template? healingShieldSpecialEffectController;

    private readonly Action<HeroMarinePassiveReturnDamageModifier> returnConfigurator;
    private readonly Action<DelayedHealingModifier> healingConfigurator;
    private readonly Action<HeroMarinePowerInvencibleModifier> shieldConfigurator;

    private float modifierDuration;
    private bool returnDamageSpecialActive;
    private float returnDamageSpecialdamagePercentReturned; // from 0 to 1
    private DamageType returnDamageSpecialdamageType;
    private bool healingShieldSpecialActive;
    private float healingShieldSpecialPercentageHealed; // from 0 to 1
    private float healingShieldSpecialDuration;

    public HeroMarinePowerInvencibleBehaviour()
    {
        returnConfigurator = ConfigureReturn;
        healingConfigurator = healing => healing.Configure(
            healingShieldSpecialEffectController, modifierDuration, healingShieldSpecialDuration, healingShieldSpecialPercentageHealed);
        shieldConfigurator = shield => shield.Configure(decalTemplate, modifierDuration);
    }

    public override void Configure(Configuration specialConfiguration)
    {
        base.Configure(specialConfiguration);
        modifierDuration = specialConfiguration.GetFloat("duration");
        var back = specialConfiguration.GetConfiguration("power1SpecialReturnDamage");
        returnDamageSpecialActive = back.GetBool("enabled", false);
        returnDamageSpecialdamagePercentReturned = back.GetFloat("damagePercentReturned");
        returnDamageSpecialdamageType = back.GetEnum<DamageType>("damageType");
        var healing = specialConfiguration.GetConfiguration("power1SpecialShieldHealing");
        healingShieldSpecialActive = healing.GetBool("enabled", false);
        healingShieldSpecialPercentageHealed = healing.GetFloat("healthPercentageHealed");
        healingShieldSpecialDuration = healing.GetFloat("duration");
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
