using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>A shield that turns hits into healing. Once he has learned to shield the units around him, he doesn't get a shield himself.</summary>
public sealed partial class HeroParagonShieldsBehaviour : EventHeroPowerBehaviour
{
    private const string Shield = ModifierIdentifiers.HeroParagonShield, Buff = ModifierIdentifiers.HeroParagonShieldDamageBuff;
    private const float ShieldHitpoints = 100; // high enough to last the whole time

    public Template? shieldModifierEffectTemplate;
    public Template? shieldHealingModifierEffectTemplate;
    public Template? damageBuffEffectTemplate;

    private readonly TargetSearcherParams searcherParams = new() { targetAllianceType = PlayerAllianceType.Ally };
    private readonly ClosestTargetSearcher searcher = new();
    private readonly List<TargetableBehaviour> targets = [];
    [Setting("specialAffectAllies.range", Into = "maxRange")] private readonly Range range = new();
    private readonly Action<HeroParagonShieldModifier> shieldConfigurator;
    private readonly Action<BaseDamageBuffModifier> buffConfigurator;
    [Setting("shieldDuration")] private float shieldDuration;
    [Setting("specialDamageBuff.damageMultiplier")] private float damageMultiplier;
    [Setting("specialAffectAllies.enabled", false)] private bool specialInvigorateEnabled; // shields the other units
    [Setting("specialDamageBuff.enabled", false)] private bool specialDamageBuffEnabled;

    public HeroParagonShieldsBehaviour()
    {
        shieldConfigurator = ConfigureShield;
        buffConfigurator = buff => buff.Configure(damageBuffEffectTemplate, shieldDuration, damageMultiplier);
    }

    public override void Configure(Configuration specialConfiguration)
    {
        base.Configure(specialConfiguration);
        ReadSettings(specialConfiguration);
        ConfigurationUtils.ConfigureSearcherParams(searcherParams, specialConfiguration);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        searcher.Init();
        searcherParams.source = targetable;
    }

    protected override void Act()
    {
        if (!specialInvigorateEnabled)
        {
            Protect(targetable!);
            return;
        }
        targets.Clear();
        searcher.CollectValidTargets(searcherParams, range, targetable!.GetPosition(), targets);
        if (targets.Count == 0) Refuse();
        foreach (var ally in targets) Protect(ally);
        targets.Clear();
    }

    private void Protect(TargetableBehaviour unit)
    {
        ModifierUtils.AddModifier(unit.modifiers, Shield, shieldConfigurator);
        if (specialDamageBuffEnabled) ModifierUtils.AddModifier(unit.modifiers, Buff, buffConfigurator);
    }

    private void ConfigureShield(HeroParagonShieldModifier shield)
    {
        shield.HealingEffectController = shieldHealingModifierEffectTemplate;
        shield.Configure(new UnitShieldModifierConfiguration
        {
            effectTemplate = shieldModifierEffectTemplate,
            shieldHitpoints = ShieldHitpoints,
            invulnerableTime = shieldDuration,
            shieldDuration = shieldDuration,
        });
    }
}
