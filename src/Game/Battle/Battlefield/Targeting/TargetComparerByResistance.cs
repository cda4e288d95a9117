using Quellmarch.Combat;

namespace Quellmarch.Battlefield;

/// <summary>Targets with the lowest resistance to a damage type come first, those that can't have armor last.</summary>
public sealed class TargetComparerByResistance(DamageType damageType) : TargetSearcherComparer
{
    public int Compare(TargetableBehaviour? x, TargetableBehaviour? y)
    {
        var (armorX, armorY) = (x!.armor, y!.armor);
        if (armorX == null || armorY == null) return (armorX == null).CompareTo(armorY == null);
        return damageType switch
        {
            DamageType.True => 0,
            DamageType.Fire => armorX.resistances.fireResistance.CompareTo(armorY.resistances.fireResistance),
            _ => armorX.armor.value.CompareTo(armorY.armor.value),
        };
    }
}
