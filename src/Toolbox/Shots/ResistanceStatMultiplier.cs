using Quellmarch.Combat;

namespace Quellmarch.Toolbox;

/// <summary>Adds to the resistance to one damage type. There is no resistance to true damage.</summary>
public sealed class ResistanceStatMultiplier : StatMultiplier<ArmorBehaviour>
{
    private DamageType damageType;

    public DamageType DamageType
    {
        get => damageType;
        set
        {
            if (behaviour != null) Unapply(behaviour);
            damageType = value;
            if (behaviour != null) Apply(behaviour);
        }
    }

    protected override void Apply(ArmorBehaviour behaviour)
    {
        if (damageType == DamageType.Normal) behaviour.armorIncrements.Set(ref behaviour.armor.value, this, multiplier);
        if (damageType == DamageType.Fire) behaviour.fireIncrements.Set(ref behaviour.resistances.fireResistance, this, multiplier);
    }

    protected override void Unapply(ArmorBehaviour behaviour)
    {
        if (damageType == DamageType.Normal) behaviour.armorIncrements.Remove(ref behaviour.armor.value, this);
        if (damageType == DamageType.Fire) behaviour.fireIncrements.Remove(ref behaviour.resistances.fireResistance, this);
    }
}
