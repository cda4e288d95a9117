namespace Quellmarch.Combat;

/// <summary>Burns, bleeds or poisons a unit. Refreshing extends it, but the damage per hit is only calculated when it is added.</summary>
public sealed class BaseDamageModifier : BaseDurationModifier
{
    private readonly ModifierRateDamage modifierDamage = new();

    public Damage Damage => modifierDamage.Damage;

    public void Configure(BaseDamageModifierConfiguration configuration)
    {
        Configure(configuration.effectTemplate, configuration.duration);
        modifierDamage.Configure(configuration);
    }

    public override void OnAdded(ModifiersBehaviour modifiers)
    {
        base.OnAdded(modifiers);
        modifierDamage.Add(modifiers.Object, Duration.total);
    }

    public override void OnUpdated(ModifiersBehaviour modifiers)
    {
        modifierDamage.Update(Time.Delta);
        if (IsOn(modifiers)) base.OnUpdated(modifiers); // the hit may have killed the unit
    }

    public override void OnRemoved(ModifiersBehaviour modifiers)
    {
        modifierDamage.Remove();
        base.OnRemoved(modifiers);
    }
}
