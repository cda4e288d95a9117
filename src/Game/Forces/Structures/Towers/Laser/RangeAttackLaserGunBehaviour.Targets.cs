using System.Diagnostics.CodeAnalysis;
using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Structures;

// The target of a shot, and which special is used for it.
public sealed partial class RangeAttackLaserGunBehaviour
{
    private readonly ClosestTargetSearcher targetSearcher = new();
    private readonly TargetSearcherParams searcherParams = new();
    private readonly Range effectiveRange = new();
    private RangeMultiplier? rangeMultiplier;
    private float instakillMinArmyValue;

    public float GetEffectiveRange() => GetRange().maxRange;

    private Range GetRange()
    {
        effectiveRange.SetRange(range);
        if (rangeMultiplier != null) rangeMultiplier.ApplyToRange(effectiveRange);
        return effectiveRange;
    }

    private bool FindTarget()
    {
        attackTarget.LoseTarget();
        if (!targetable.CanAttack) return false;
        nextSpecial = specialsController == null ? NoSpecial : specialsController.GetAvailableSpecial();
        var target = nextSpecial == SPECIAL_INSTAKILL ? FindVictim() : null;
        if (target == null) target = FindTarget(targetType, MovementSpaceType.All);
        attackTarget.SetTarget(target);
        return target != null;
    }

    /// <summary>If no target is worth the deadly ray, the other special gets its turn.</summary>
    private TargetableBehaviour? FindVictim()
    {
        var target = instakillGun == null ? null : FindTarget(TargetType.Unit, MovementSpaceType.Ground);
        if (CanBeInstakilled(target)) return target;
        nextSpecial = specialsController!.IsSpecialReady(SPECIAL_MULTIPLE_RAY) ? SPECIAL_MULTIPLE_RAY : NoSpecial;
        return null;
    }

    private TargetableBehaviour? FindTarget(TargetType type, MovementSpaceType space)
    {
        (searcherParams.targetType, searcherParams.movementTargetType, searcherParams.ignoreBarriers) = (type, space, ignoreBarriers);
        return targetSearcher.FindTarget(searcherParams, GetRange(), GetPosition());
    }

    private bool CanBeInstakilled([NotNullWhen(true)] TargetableBehaviour? target) =>
        target != null && target.targetType != TargetType.Structure && target.canBeInstakilled
        && target.movementSpaceType != MovementSpaceType.Air && target.armyValue >= instakillMinArmyValue;

    private bool IsTargetValid() =>
        attackTarget.HasTarget() && targetSearcher.ValidateTarget(searcherParams, GetRange(), GetPosition(), attackTarget.GetTarget());
}
