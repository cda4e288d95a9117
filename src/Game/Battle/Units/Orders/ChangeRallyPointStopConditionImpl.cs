using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Ground;
using Quellmarch.Squads;

namespace Quellmarch.Units;

/// <summary>Ends a movement as soon as the unit can attack the target selected by the player, but not on a trap.</summary>
public sealed class ChangeRallyPointStopConditionImpl : ChangeRallyPointStopCondition, TargetSearcherValidator
{
    private static readonly List<CanAttackValidator> attacks = [];

    // Authored, so that each copy of a unit gets its own condition.
    public readonly Accumulator findTargetCooldown = new() { total = 0.75f };

    private readonly Range extendedRange = new(0, float.MaxValue);
    private readonly ClosestTargetSearcher targetSearcher = new();
    private readonly TargetSearcherParams targetSearcherParameters = new()
    {
        movementTargetType = MovementSpaceType.All, manualPriorityFilter = TargetSearcherParams.ManualPriorityFilter.OnlyManual,
    };
    private TargetableBehaviour? targetable;
    private SquadBehaviour? squad;

    public void Configure(TargetableBehaviour targetable, SquadBehaviour? squad)
    {
        (this.targetable, this.squad) = (targetable, squad);
        targetSearcher.Init();
        targetSearcherParameters.source = targetable;
        targetSearcherParameters.validator = this;
    }

    public void SetTarget(TargetableBehaviour? t) => targetable!.ManualTargetMove = t;

    public bool CheckStopCondition()
    {
        if (targetable == null || targetable.ManualTargetMove is not { Exists: true } enemy || !IsWellInRange(enemy)) return false;
        attacks.Clear();
        targetable.Object.GetAllInChildren(attacks);
        var isArmed = false;
        var isHidden = enemy is { canBeTarget: false, targetType: TargetType.Unit } && squad is { attackRange.maxRange: > 0 }; // below the ground, for example
        var isBehindBarrier = isHidden && Colliders.LineCast(targetable.GetPosition(), enemy.GetPosition(), out _);
        foreach (var attack in attacks)
        {
            if (attack.CanAttackTarget(enemy)) return targetable.CanStayHere();
            var waits = isHidden && attack is not RangeAttack { Damage.rangeType: RangeType.Melee }
                && (!isBehindBarrier || attack is RangeAttack { TargetSearcherParams.ignoreBarriers: true }); // the others couldn't hit him when he comes back
            isArmed |= !waits && attack.IsFor(enemy);
        }
        return !isArmed && targetable.CanStayHere(); // without a weapon for this enemy, it only comes along
    }

    /// <summary>Searches for a target marked by the player. Has to be called in every physics step.</summary>
    public void FindTarget()
    {
        if (findTargetCooldown.IsDue(Time.Delta)) SetTarget(targetSearcher.FindTarget(targetSearcherParameters, extendedRange, RangeCentre));
    }

    public bool IsValidTarget(TargetableBehaviour target)
    {
        if (squad == null) return Accepts(targetable!.Object, target);
        foreach (var slot in squad.squadSlots)
            if (slot.unit != null && Accepts(slot.unit, target)) return true;
        return false;
    }

    /// <summary>At the very edge of the range, a step back would already be too far.</summary>
    private bool IsWellInRange(TargetableBehaviour enemy) => squad == null || squad.attackRange.maxRange <= 0
        || enemy.CollidesRange(RangeCentre, ChasePriorityTargetSquadScript.PartOfRange * squad.attackRange.maxRange);

    private Vector2 RangeCentre => (squad != null ? squad.Transform : targetable!.Transform).Position.ToVector2();

    private bool Accepts(SceneObject unit, TargetableBehaviour target)
    {
        var attack = unit.GetInChildren<RangeAttack>();
        return Exists(attack) && attack.ValidateTarget(extendedRange, RangeCentre, target);
    }
}
