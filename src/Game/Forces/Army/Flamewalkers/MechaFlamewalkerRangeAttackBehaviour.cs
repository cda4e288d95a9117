using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Army;

/// <summary>Prefers targets that aren't burning yet, and among them those that fire hurts the most.</summary>
public sealed class MechaFlamewalkerRangeAttackBehaviour : FlamethrowerRangeAttackBehaviour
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
