using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Army;

/// <summary>Lights those first who don't burn yet, and of them those whom fire hurts the most.</summary>
public class MechaFlamewalkerRangeAttackBehaviour : FlamethrowerRangeAttackBehaviour
{
    protected override void OnCreate()
    {
        base.OnCreate();
        searcherParams.sorter = new TargetComparerSequence(
        [
            new TargetComparerByModifier(ModifierIdentifiers.MechaFlamewalkerFireDamage),
            new TargetComparerByResistance(DamageType.Fire),
            new TargetComparerByDistanceTransform(Transform)
        ]);
    }
}
