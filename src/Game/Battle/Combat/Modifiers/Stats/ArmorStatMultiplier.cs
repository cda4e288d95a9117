namespace Quellmarch.Combat;

/// <summary>Adds to the armor.</summary>
public sealed class ArmorStatMultiplier : StatMultiplier<ArmorBehaviour>
{
    protected override void Apply(ArmorBehaviour behaviour) => behaviour.armorIncrements.Set(ref behaviour.armor.value, this, multiplier);

    protected override void Unapply(ArmorBehaviour behaviour) => behaviour.armorIncrements.Remove(ref behaviour.armor.value, this);
}
