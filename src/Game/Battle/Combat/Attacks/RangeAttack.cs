using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

/// <summary>
/// The information about a unit's attack that chases, patrols and movements need: its targets, its range, and the center of that
/// range.
/// </summary>
public interface RangeAttack : IEngineObject
{
    TargetSearcher TargetSearcher { get; }
    TargetSearcherParams TargetSearcherParams { get; }

    /// <summary>Replaces the current target with the best one in range.</summary>
    void FindClosestTarget();
    void FindClosestTarget(Range range, Vector2 rangeCenter);

    /// <summary>Returns the best target without selecting it.</summary>
    TargetableBehaviour? FindBestTarget(Range range, Vector2 rangeCenter);

    AttackTarget GetAttackTarget();
    Vector2 GetRangeCenter();
    bool CanAttackTarget(TargetableBehaviour? target);
    bool ValidateTarget(Range range, Vector2 rangeCenter, TargetableBehaviour? t);

    /// <summary>Ignores the distance.</summary>
    bool ValidateTarget(TargetableBehaviour? t);
    void CollectValidTargets(List<TargetableBehaviour> targets);

    /// <summary>Whether a shot is in progress.</summary>
    bool IsActive { get; }
    Range Range { get; }
    Damage Damage { get; }

    /// <summary>Has to be false while something else selects the targets.</summary>
    void SetFindTarget(bool enabled);
}
