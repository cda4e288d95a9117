using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine;

namespace Quellmarch.Heroes;

/// <summary>No blow does anything to the unit. Those that come in ring on the shield, if one is seen.</summary>
public class HeroMarinePowerInvencibleModifier : BaseDurationModifier
{
    private readonly Action<HealthBehaviour.HealthEvent> damageHandler;
    private HealthBehaviour? health;

    public HeroMarinePowerInvencibleModifier() => damageHandler = OnDamage;

    public override void OnAdded(ModifiersBehaviour modifiers)
    {
        base.OnAdded(modifiers);
        health = modifiers.Get<HealthBehaviour>();
        if (health != null) health.EventPreProcessDamage.Add(damageHandler);
    }

    public override void OnRemoved(ModifiersBehaviour modifiers)
    {
        if (health != null) health.EventPreProcessDamage.Remove(damageHandler);
        health = null;
        base.OnRemoved(modifiers);
    }

    private void OnDamage(HealthBehaviour.HealthEvent blow)
    {
        (blow.damageData.damage, blow.damageData.instakill) = (0, false);
        if (modifierEffectsController is HeroMarinePowerInvencibleModifierEffectsControllerScript shield) shield.DoDamageFx();
    }
}
