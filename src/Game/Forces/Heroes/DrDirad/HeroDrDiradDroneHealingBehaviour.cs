using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Heroes;

/// <summary>The drones share out their patients. If one of them looks after a unit, the others ignore that unit for a moment.</summary>
public sealed class HeroDrDiradDroneHealingBehaviour : UnitHealingActionBehaviour, TargetSearcherValidator
{
    private const float Reserved = 1;

    private static readonly Action<BaseDurationModifier> reserve = static modifier => modifier.Configure(null, Reserved);

    public bool IsValidTarget(TargetableBehaviour target)
    {
        if (target.modifiers == null || target.modifiers.GetModifier(ModifierIdentifiers.HeroDrDiradDroneHealing) != null
            || target.modifiers.GetModifier(ModifierIdentifiers.HeroDrDiradDistributeDroneHealing) != null) return false;
        ModifierUtils.AddModifier(target.modifiers, ModifierIdentifiers.HeroDrDiradDistributeDroneHealing, reserve);
        return true;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        searcherParams.validator = this;
    }
}
