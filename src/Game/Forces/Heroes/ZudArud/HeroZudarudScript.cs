using Quellmarch.Combat;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>With upgrades, each use of a power heals him and strengthens his armor for a while.</summary>
public class HeroZudarudScript : Component, IConfigurationReceiver
{
    private const float HealingEffectDuration = 1;

    public HeroPowerBehaviour power1 = null!;
    public HeroPowerBehaviour power2 = null!;
    public Template? healModifierEffectTemplate;

    private readonly Action<BaseArmorBuffModifier> armorConfigurator;
    private readonly Action<BaseHealingModifier> healingConfigurator;
    private ModifiersBehaviour? modifiers;
    private bool specialArmorBuffEnabled, specialHealingEnabled;
    private float armorDuration, armorAmmount, healthHealed;

    public HeroZudarudScript()
    {
        armorConfigurator = armor => armor.Configure(null, armorDuration, armorAmmount);
        healingConfigurator = healing => healing.Configure(healModifierEffectTemplate, HealingEffectDuration, healthHealed);
    }

    public void OnConfiguration(Configuration configuration)
    {
        var armor = configuration.GetConfiguration("specialStats2Armor");
        specialArmorBuffEnabled = armor.GetBool("enabled", false);
        armorDuration = armor.GetFloat("duration");
        armorAmmount = armor.GetFloat("armor");
        var healing = configuration.GetConfiguration("specialStats1Healing");
        specialHealingEnabled = healing.GetBool("enabled", false);
        healthHealed = healing.GetFloat("health");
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
