using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Heroes;

/// <summary>The additional effects of the tank's gas: enemies in it hit less hard, and lose armor.</summary>
public sealed class HeroTankChemicalEffectDelegate : Component, AreaEffectDelegate
{
    public AreaEffectBehaviour? areaEffect;
    public string weaknessModifierIdentifier = "";
    public string reduceArmorModifierIdentifier = "";

    /// <summary>Shown in the gas while it has these effects.</summary>
    public SceneObject? weaknessSign;
    public SceneObject? reduceArmorSign;

    [NotAuthored] public float weaknessDuration, reduceArmorDuration;

    /// <summary>A factor for the damage of enemies; 1 for no effect.</summary>
    [NotAuthored] public float weaknessDamageMultiplier = 1;

    /// <summary>A negative value.</summary>
    [NotAuthored] public float reduceArmorAmmount;

    private readonly Action<BaseDamageBuffModifier> weaknessModifierConfigurator;
    private readonly Action<BaseArmorBuffModifier> reduceArmorModifierConfigurator;

    public HeroTankChemicalEffectDelegate()
    {
        weaknessModifierConfigurator = modifier => modifier.Configure(null, weaknessDuration, weaknessDamageMultiplier);
        reduceArmorModifierConfigurator = modifier => modifier.Configure(null, reduceArmorDuration, reduceArmorAmmount);
    }

    public void Configure(float duration, float damageMultiplier, float armour)
    {
        weaknessDuration = reduceArmorDuration = duration;
        (weaknessDamageMultiplier, reduceArmorAmmount) = (damageMultiplier, armour);
        if (weaknessSign != null) weaknessSign.SetActive(damageMultiplier < 1);
        if (reduceArmorSign != null) reduceArmorSign.SetActive(armour < 0);
    }

    public void ApplyEffect(TargetableBehaviour target)
    {
        ModifierUtils.AddModifier(target.modifiers, weaknessModifierIdentifier, weaknessModifierConfigurator);
        ModifierUtils.AddModifier(target.modifiers, reduceArmorModifierIdentifier, reduceArmorModifierConfigurator);
    }

    protected override void OnCreate()
    {
        if (areaEffect != null) areaEffect.AddAreaEffectDelegate(this);
    }
}
