using System.Numerics;
using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Enemies;

/// <summary>Burns those first who don't burn yet, and of them those whom fire hurts the most. Its flame comes out of the same place on both sides.</summary>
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
