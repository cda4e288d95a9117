namespace Quellmarch.Battlefield;

/// <summary>Finds targets within a range. A searcher handles one search at a time, so use the results before the next one.</summary>
public interface TargetSearcher
{
    /// <summary>Finds the world. Has to be called before the first search.</summary>
    void Init();

    TargetableBehaviour? FindTarget(TargetSearcherParams p, Range range, Vector2 rangeCenter);

    /// <summary>Adds all valid targets.</summary>
    void CollectValidTargets(TargetSearcherParams p, Range range, Vector2 rangeCenter, List<TargetableBehaviour> targets);
    void CollectValidTargets(TargetSearcherParams p, Range range, Vector2 rangeCenter, List<TargetableBehaviour> targets, TargetSearcherComparer sortBy);

    /// <summary>Without a range, the distance doesn't matter.</summary>
    bool ValidateTarget(TargetSearcherParams p, Range? range, Vector2 rangeCenter, TargetableBehaviour? t);

    BetterTargetFunction? IsBetterTargetThanPreviousFn { set; }
}

/// <summary>
/// A negative result prefers the first target, a positive one the second; 0 leaves the decision to the normal rules. Distances are
/// squared.
/// </summary>
public delegate int BetterTargetFunction(float firstDistance, float secondDistance, TargetableBehaviour first, TargetableBehaviour second);
