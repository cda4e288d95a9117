using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Enemies;

/// <summary>
/// Prefers targets that aren't burning yet, and among those the ones that fire hurts most. The flame starts at the same position on both
/// sides.
/// </summary>
public sealed class EnemyRaadVehicleFireRangeAttackBehaviour : FlamethrowerRangeAttackBehaviour
{
    public override void CheckFlipIgniterPosition(Vector3 igniterPosition) { }

    protected override void OnCreate()
    {
        base.OnCreate();
        searcherParams.sorter = new TargetComparerSequence(
            [new TargetComparerByModifier(ModifierIdentifiers.RaadFireEffectModifier), new TargetComparerByResistance(DamageType.Fire)]);
    }
}
