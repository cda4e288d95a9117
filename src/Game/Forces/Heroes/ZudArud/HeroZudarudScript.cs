using Quellmarch.Combat;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>With upgrades, each use of a power heals him and strengthens his armor for a while.</summary>
public sealed partial class HeroZudarudScript : Component
{
    private const float HealingEffectDuration = 1;

    public HeroPowerBehaviour power1 = null!;
    public HeroPowerBehaviour power2 = null!;
    public Template? healModifierEffectTemplate;

    private readonly Action<BaseArmorBuffModifier> armorConfigurator;
    private readonly Action<BaseHealingModifier> healingConfigurator;
    private ModifiersBehaviour? modifiers;
    [Setting("specialStats2Armor.enabled", false)] private bool specialArmorBuffEnabled;
    [Setting("specialStats1Healing.enabled", false)] private bool specialHealingEnabled;
    [Setting("specialStats2Armor.duration")] private float armorDuration;
    [Setting("specialStats2Armor.armor")] private float armorAmmount;
    [Setting("specialStats1Healing.health")] private float healthHealed;

    public HeroZudarudScript()
    {
        armorConfigurator = armor => armor.Configure(null, armorDuration, armorAmmount);
        healingConfigurator = healing => healing.Configure(healModifierEffectTemplate, HealingEffectDuration, healthHealed);
    }

    protected override void OnCreate()
    {
        modifiers = Get<ModifiersBehaviour>();
        power1.EventOnPowerUsed.Add(PowerUsed);
        power2.EventOnPowerUsed.Add(PowerUsed);
    }

    protected override void OnDestroy()
    {
        power1.EventOnPowerUsed.Remove(PowerUsed);
        power2.EventOnPowerUsed.Remove(PowerUsed);
    }

    private void PowerUsed(SceneObject hero)
    {
        if (specialArmorBuffEnabled) ModifierUtils.AddModifier(modifiers, ModifierIdentifiers.HeroZudarudDragonAreaModifier, armorConfigurator);
        if (specialHealingEnabled) ModifierUtils.AddModifier(modifiers, ModifierIdentifiers.HeroZudarudSpecialHealingModifier, healingConfigurator);
    }
}
