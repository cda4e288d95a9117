using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;

namespace Quellmarch.Combat;

/// <summary>What chasing, patrolling and moving units ask of their attack: its targets, its range, and from where that counts.</summary>
public interface RangeAttack : IEngineObject
{
    TargetSearcher TargetSearcher { get; }
    TargetSearcherParams TargetSearcherParams { get; }

    /// <summary>Drops the target and takes the best one in range.</summary>
    void FindClosestTarget();
    void FindClosestTarget(Range range, Vector2 rangeCenter);

    /// <summary>The best target, without taking it.</summary>
    TargetableBehaviour? FindBestTarget(Range range, Vector2 rangeCenter);

    AttackTarget GetAttackTarget();
    Vector2 GetRangeCenter();
    bool CanAttackTarget(TargetableBehaviour? target);
    bool ValidateTarget(Range range, Vector2 rangeCenter, TargetableBehaviour? t);

    /// <summary>At any distance.</summary>
    bool ValidateTarget(TargetableBehaviour? t);
    void CollectValidTargets(List<TargetableBehaviour> targets);

    /// <summary>A shot is under way.</summary>
    bool IsActive { get; }
    Range Range { get; }
    Damage Damage { get; }

    /// <summary>Off while something else chooses the targets.</summary>
    void SetFindTarget(bool enabled);
}
