using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

/// <summary>Units inside its area deal less damage.</summary>
public sealed class AreaEffectWeaknessDelegate : Component, AreaEffectDelegate
{
    public AreaEffectBehaviour areaEffect = null!;
    public string modifierIdentifier = "";

    /// <summary>In seconds.</summary>
    public float weaknessDuration;
    public float weaknessDamageMultiplier = 1;
    public Template? weaknessEffectController;

    private Action<BaseDamageBuffModifier> weaknessModifierConfigurator = null!;

    public void ApplyEffect(TargetableBehaviour target) =>
        ModifierUtils.AddModifier(target.modifiers, modifierIdentifier, weaknessModifierConfigurator);

    protected override void OnCreate()
    {
        weaknessModifierConfigurator = weakness => weakness.Configure(weaknessEffectController, weaknessDuration, weaknessDamageMultiplier);
        areaEffect.AddAreaEffectDelegate(this);
    }
}
