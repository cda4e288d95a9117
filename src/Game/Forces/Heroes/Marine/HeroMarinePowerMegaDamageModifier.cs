using Quellmarch.Combat;

namespace Quellmarch.Heroes;

/// <summary>Multiplies the damage of the hero's attack and makes it ignore armor.</summary>
public sealed class HeroMarinePowerMegaDamageModifier : BaseDurationModifier
{
    private float damageMultiplier = 1;
    private float appliedMultiplier = 1; // needed to undo the old value when the modifier is renewed with a new one
    private DamageType storedOldDamageType;
    private DamageModifierBehaviour? damageModifier;
    private RangeAttack? attack;

    public bool IsOverheated { get; private set; }

    public void Configure(float damageMultiplier, Template? effectTemplate, float duration, bool overheated)
    {
        this.damageMultiplier = damageMultiplier;
        Configure(effectTemplate, duration);
        IsOverheated = overheated;
    }

    public override void OnAdded(ModifiersBehaviour modifiers)
    {
        base.OnAdded(modifiers);
        damageModifier = modifiers.Get<DamageModifierBehaviour>();
        appliedMultiplier = damageMultiplier;
        if (damageModifier != null) damageModifier.damageMultiplier *= appliedMultiplier;
        attack = modifiers.Get<RangeAttack>();
        if (!Exists(attack)) return;
        storedOldDamageType = attack.Damage.damageType;
        attack.Damage.damageType = DamageType.True;
    }

    public override void OnRemoved(ModifiersBehaviour modifiers)
    {
        if (damageModifier != null) damageModifier.damageMultiplier /= appliedMultiplier;
        if (Exists(attack)) attack.Damage.damageType = storedOldDamageType;
        (damageModifier, attack) = (null, null);
        base.OnRemoved(modifiers);
    }
}
