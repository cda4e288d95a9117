using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Heroes;

/// <summary>The rule that both pets share: stunned enemies always take a critical hit.</summary>
internal static class SparasMinionDamage
{
    private const int UsualMultiplier = 2;

    public static void Prepare(ISparasMionionAttack attack, Damage damage, TargetableBehaviour? target)
    {
        if (!attack.SpecialExtraDmgEnabled || target == null || target.modifiers == null || target.modifiers.GetModifier<BaseStunModifier>() == null) return;
        (damage.criticalChance, damage.criticalMultiplier) = (100, attack.ExtraDmgMultiplier);
    }

    public static void Reset(Damage damage) => (damage.criticalChance, damage.criticalMultiplier) = (0, UsualMultiplier);
}
