using System.Numerics;

namespace Quellmarch.Battlefield;

/// <summary>
/// Finds targets in a range. A searcher works on one search at a time: use what it found before the next one.
/// </summary>
public interface TargetSearcher
{
    /// <summary>Finds the world; to be called before the first search.</summary>
    void Init();

    TargetableBehaviour? FindTarget(TargetSearcherParams p, Range range, Vector2 rangeCenter);

    /// <summary>Appends all valid targets.</summary>
    void CollectValidTargets(TargetSearcherParams p, Range range, Vector2 rangeCenter, List<TargetableBehaviour> targets);
    void CollectValidTargets(TargetSearcherParams p, Range range, Vector2 rangeCenter, List<TargetableBehaviour> targets, TargetSearcherComparer sortBy);

    /// <summary>Without a range the distance doesn't matter.</summary>
    bool ValidateTarget(TargetSearcherParams p, Range? range, Vector2 rangeCenter, TargetableBehaviour? t);

    BetterTargetFunction? IsBetterTargetThanPreviousFn { set; }
}

/// <summary>Below 0 prefers the first target, above 0 the second; 0 leaves it to the usual rules. Distances are squared.</summary>
public delegate int BetterTargetFunction(float firstDistance, float secondDistance, TargetableBehaviour first, TargetableBehaviour second);
