using Quellmarch.Combat;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>For some seconds, his shots deal several times the damage and ignore armor.</summary>
public class HeroMarinePowerMegaDamageBehaviour : AnimatedHeroPowerBehaviour
{
    /// <summary>Shown on him during that time.</summary>
    public Template? modFxTemplate;

    private readonly Action<HeroMarinePowerMegaDamageModifier> damageConfigurator;
    private readonly Action<HeroMarinePowerMegadamageStunnerModifier> stunnerConfigurator;
    private float damageMultiplier = 1;
    private float modifierDuration;
    private bool stunMegadamageSpecialActive;
    private float stunMegadamageSpecialStunCooldown;
    private bool overheatedBarrelActive;

    public HeroMarinePowerMegaDamageBehaviour()
    {
        damageConfigurator = mega => mega.Configure(damageMultiplier, modFxTemplate, modifierDuration, overheatedBarrelActive);
        stunnerConfigurator = stunner => stunner.Configure(modifierDuration, stunMegadamageSpecialStunCooldown);
    }

    /// <summary>How long his shots stun a unit, in seconds.</summary>
    public float StunDuration { get; private set; }

    public override void Configure(Configuration specialConfiguration)
    {
        base.Configure(specialConfiguration);
        damageMultiplier = specialConfiguration.GetFloat("damageMultiplier");
        modifierDuration = specialConfiguration.GetFloat("duration");
        var stun = specialConfiguration.GetConfiguration("power2SpecialMegadamageStun");
        stunMegadamageSpecialActive = stun.GetBool("enabled", false);
        StunDuration = stun.GetFloat("stunDuration");
        stunMegadamageSpecialStunCooldown = stun.GetFloat("stunCooldown");
        overheatedBarrelActive = specialConfiguration.GetConfiguration("power2SpecialOverheatedBarrel").GetBool("enabled", false);
    }

    protected override void StartPower()
    {
        if (modifiers == null || modifiers.Get<DamageModifierBehaviour>() == null) return;
        ModifierUtils.AddModifier(modifiers, null, damageConfigurator);
        if (stunMegadamageSpecialActive) ModifierUtils.AddModifier(modifiers, nameof(HeroMarinePowerMegadamageStunnerModifier), stunnerConfigurator);
    }
}
