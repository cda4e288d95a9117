using Quellmarch.Combat;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>For some seconds, his shots deal several times the damage and ignore armor.</summary>
public sealed partial class HeroMarinePowerMegaDamageBehaviour : AnimatedHeroPowerBehaviour
{
    /// <summary>Shown on him during that time.</summary>
    public Template? modFxTemplate;

    private readonly Action<HeroMarinePowerMegaDamageModifier> damageConfigurator;
    private readonly Action<HeroMarinePowerMegadamageStunnerModifier> stunnerConfigurator;
    [Setting("damageMultiplier")] private float damageMultiplier = 1;
    [Setting("duration")] private float modifierDuration;
    [Setting("power2SpecialMegadamageStun.enabled", false)] private bool stunMegadamageSpecialActive;
    [Setting("power2SpecialMegadamageStun.stunCooldown")] private float stunMegadamageSpecialStunCooldown;
    [Setting("power2SpecialOverheatedBarrel.enabled", false)] private bool overheatedBarrelActive;

    public HeroMarinePowerMegaDamageBehaviour()
    {
        damageConfigurator = mega => mega.Configure(damageMultiplier, modFxTemplate, modifierDuration, overheatedBarrelActive);
        stunnerConfigurator = stunner => stunner.Configure(modifierDuration, stunMegadamageSpecialStunCooldown);
    }

    /// <summary>How long his shots stun a unit, in seconds.</summary>
    [Setting("power2SpecialMegadamageStun.stunDuration")] public float StunDuration { get; private set; }

    protected override void StartPower()
    {
        if (modifiers == null || modifiers.Get<DamageModifierBehaviour>() == null) return;
        ModifierUtils.AddModifier(modifiers, null, damageConfigurator);
        if (stunMegadamageSpecialActive) ModifierUtils.AddModifier(modifiers, nameof(HeroMarinePowerMegadamageStunnerModifier), stunnerConfigurator);
    }
}
