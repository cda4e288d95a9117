using Quellmarch.Combat;

namespace Quellmarch.Heroes;

/// <summary>Turns damage into healing.</summary>
public sealed class HeroParagonShieldModifier : UnitShieldModifier
{
    private const string Healing = ModifierIdentifiers.HeroParagonShieldHealingModifier;
    private const float HealingEffectDuration = 0.5f;

    private readonly Action<BaseHealingModifier> healingConfiguration;

    public HeroParagonShieldModifier() =>
        healingConfiguration = healing => healing.Configure(HealingEffectController, HealingEffectDuration, 0); // only shows the healing

    public Template? HealingEffectController { get; set; }

    public override void BeforeProcessDamage(float damage)
    {
        base.BeforeProcessDamage(damage);
        if (damage > 0) DoHealing(damage);
    }

    public void DoHealing(float amount)
    {
        targetHealth!.Heal(amount);
        ModifierUtils.AddModifier(targetHealth.Object, Healing, healingConfiguration);
    }
}
