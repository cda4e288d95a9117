using Quellmarch.Combat;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>For a while, she has more range and hardly any pause between volleys.</summary>
public sealed partial class HeroPowerGirlPowerMegaRangeBehaviour : AnimatedHeroPowerBehaviour
{
    /// <summary>Shown on her as long as it lasts.</summary>
    public Template? modFxTemplate;

    public ReloadAttackBehaviour reload = null!;

    private readonly Action<HeroPowerGirlPowerMegaRangeModifier> configurator;
    [Setting("rangeMultiplier")] private float rangeMultiplier;
    [Setting("duration")] private float modifierDuration;
    private float reloadFactor;

    public HeroPowerGirlPowerMegaRangeBehaviour() =>
        configurator = modifier => modifier.Configure(modFxTemplate, rangeMultiplier, modifierDuration, reloadFactor);

    public override void Configure(Configuration specialConfiguration)
    {
        base.Configure(specialConfiguration);
        ReadSettings(specialConfiguration);
        var pause = reload.reloadTime.total;
        reloadFactor = pause / (pause + specialConfiguration.GetFloat("reloadBonus"));
    }

    protected override void StartPower() => ModifierUtils.AddModifier(modifiers, nameof(HeroPowerGirlPowerMegaRangeModifier), configurator);
}
