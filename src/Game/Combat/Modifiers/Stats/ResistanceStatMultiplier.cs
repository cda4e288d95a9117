namespace Quellmarch.Combat;

/// <summary>Adds to what protects from one type of damage. Nothing does from true damage.</summary>
public class ResistanceStatMultiplier(DamageType damageType) : StatMultiplier<ArmorBehaviour>
{
    private DamageType _damageType = damageType;

    public DamageType DamageType
    {
        get => _damageType;
        set
        {
            if (behaviour != null) Unapply(behaviour);
            _damageType = value;
            if (behaviour != null) Apply(behaviour);
        }
    }

    protected override void Apply(ArmorBehaviour behaviour)
    {
        if (_damageType == DamageType.Normal) behaviour.armorIncrements.Set(ref behaviour.armor.value, this, multiplier);
        if (_damageType == DamageType.Fire) behaviour.fireIncrements.Set(ref behaviour.resistances.fireResistance, this, multiplier);
    }

    protected override void Unapply(ArmorBehaviour behaviour)
    {
        if (_damageType == DamageType.Normal) behaviour.armorIncrements.Remove(ref behaviour.armor.value, this);
        if (_damageType == DamageType.Fire) behaviour.fireIncrements.Remove(ref behaviour.resistances.fireResistance, this);
    }
}
