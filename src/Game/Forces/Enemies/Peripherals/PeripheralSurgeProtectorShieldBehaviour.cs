using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Enemies;

/// <summary>Shields itself and the slavebots around it, starting with the nearest.</summary>
public sealed class PeripheralSurgeProtectorShieldBehaviour : UnitShieldBehaviour
{
    protected override TargetMark ShieldingMark { get; } = new(ModifierIdentifiers.PeripheralSurgeProtectorTargetModifier, 1);

    protected override string ShieldIdentifier => ModifierIdentifiers.PeripheralSurgeProtectorShieldModifier;

    protected override string PauseIdentifier => ModifierIdentifiers.PeripheralSurgeProtectorAfterShieldCooldownModifier;

    protected override bool ValidateTarget(TargetableBehaviour target) => base.ValidateTarget(target)
        && (target == targetable || target.CachedUnitScript is PeripheralUnitScript { peripheralType: PeripheralType.SLAVEBOT });

    protected override void OnCreate()
    {
        base.OnCreate();
        searcherParams.sorter = new TargetComparerByDistanceTransform(Transform);
    }
}
