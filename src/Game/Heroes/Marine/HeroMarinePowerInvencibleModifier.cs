using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Heroes;

/// <summary>No blow does anything to the unit. Those that come in ring on the shield, if one is seen.</summary>
public class HeroMarinePowerInvencibleModifier : BaseModifier
{
    private readonly Action<HealthBehaviour.HealthEvent> damageHandler;
    private readonly Accumulator duration = new();
    private HealthBehaviour? health;

    public HeroMarinePowerInvencibleModifier() => damageHandler = OnDamage;

    public void Configure(Template? effectControllerTemplate, float duration)
    {
        modifierEffectControllerTemplate = effectControllerTemplate;
        this.duration.total = duration;
    }

    public override void OnAdded(ModifiersBehaviour modifiers)
    {
        base.OnAdded(modifiers);
        duration.Reset();
        health = modifiers.Get<HealthBehaviour>();
        if (health != null) health.EventPreProcessDamage.Add(damageHandler);
    }

    public override void OnUpdated(ModifiersBehaviour modifiers)
    {
        base.OnUpdated(modifiers);
        duration.Increase(Time.Delta);
        if (duration.IsFull()) RemoveFromModifiers(modifiers);
    }

    public override void OnRefresh(ModifiersBehaviour modifiers)
    {
        base.OnRefresh(modifiers);
        duration.Reset();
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
