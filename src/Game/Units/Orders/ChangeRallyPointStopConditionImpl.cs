using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Squads;

namespace Quellmarch.Units;

/// <summary>Ends a move as soon as the unit can attack the enemy that the player chose.</summary>
public class ChangeRallyPointStopConditionImpl : ChangeRallyPointStopCondition, TargetSearcherValidator
{
    private static readonly List<CanAttackValidator> attacks = [];

    private readonly Accumulator _findTargetCooldown = new() { total = 0.75f };
    private readonly Range _extendedRange = new(0, float.MaxValue);
    private readonly ClosestTargetSearcher _targetSearcher = new();
    private readonly TargetSearcherParams _targetSearcherParameters = new()
    {
        movementTargetType = MovementSpaceType.All, manualPriorityFilter = TargetSearcherParams.ManualPriorityFilter.OnlyManual,
    };
    private TargetableBehaviour? _target;
    private TargetableBehaviour? _targetable;
    private SquadBehaviour? _squad;

    public void Configure(TargetableBehaviour targetable, SquadBehaviour? squad)
    {
        (_targetable, _squad) = (targetable, squad);
        _targetSearcher.Init();
        _targetSearcherParameters.source = targetable;
        _targetSearcherParameters.validator = this;
    }

    public void SetTarget(TargetableBehaviour? t) => _target = t;

    public bool CheckStopCondition()
    {
        if (_target == null || _targetable == null) return false;
        attacks.Clear();
        _targetable.Object.GetAllInChildren(attacks);
        var canAttack = false;
        foreach (var attack in attacks) canAttack |= attack.CanAttackTarget(_target);
        return canAttack;
    }

    /// <summary>Looks for a target that the player marked; to be called in every physics step.</summary>
    public void FindTarget()
    {
        _findTargetCooldown.Increase(Time.Delta);
        if (!_findTargetCooldown.IsFull()) return;
        _findTargetCooldown.Reset();
        _target = _targetSearcher.FindTarget(_targetSearcherParameters, _extendedRange, RangeCentre);
    }

    public bool IsValidTarget(TargetableBehaviour target)
    {
        if (_squad == null) return Accepts(_targetable!.Object, target);
        foreach (var slot in _squad.squadSlots)
            if (slot.unit != null && Accepts(slot.unit, target)) return true;
        return false;
    }

    private Vector2 RangeCentre => (_squad != null ? _squad.Transform : _targetable!.Transform).Position.ToVector2();

    private bool Accepts(SceneObject unit, TargetableBehaviour target)
    {
        var attack = unit.GetInChildren<RangeAttack>();
        return Exists(attack) && attack.ValidateTarget(_extendedRange, RangeCentre, target);
    }
}
