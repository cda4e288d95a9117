namespace Quellmarch.Battlefield;

/// <summary>Evaluates targets for the current search.</summary>
public sealed class TargetableFilter(ClosestTargetSearcher closestTargetSearcher)
{
    private TargetSearcherParams p = null!;
    private Range? range;
    private Vector2 rangeCenter;

    public void Configure(TargetSearcherParams p, Range? range, Vector2 rangeCenter) =>
        (this.p, this.range, this.rangeCenter) = (p, range, rangeCenter);

    /// <summary>Returns true for targets to be excluded.</summary>
    public bool Filter(TargetableBehaviour t) => !closestTargetSearcher.ValidateTarget(p, range, rangeCenter, t);

    /// <summary>−1 if the first target is better, 1 if the second one is.</summary>
    public int Sort(TargetableBehaviour x, TargetableBehaviour y)
    {
        var distanceX = Utils.DistancePerspectiveSqr(x.GetPosition(), rangeCenter);
        var distanceY = Utils.DistancePerspectiveSqr(y.GetPosition(), rangeCenter);
        if (closestTargetSearcher.IsBetterTargetThanPreviousFn is { } function && function(distanceX, distanceY, x, y) is var preferred and not 0)
            return preferred;
        var order = 0;
        if (p.priorityTargetType != TargetType.All) order = Prefer(x.targetType == p.priorityTargetType, y.targetType == p.priorityTargetType);
        if (order == 0 && p.priorityMovementType != MovementSpaceType.All)
            order = Prefer(x.movementSpaceType == p.priorityMovementType, y.movementSpaceType == p.priorityMovementType);
        if (order == 0 && p.priorityRangeType != TargetRangeType.All)
            order = Prefer(x.rangeType == p.priorityRangeType, y.rangeType == p.priorityRangeType);
        return order != 0 ? order : distanceX.CompareTo(distanceY);
    }

    private static int Prefer(bool x, bool y) => x == y ? 0 : x ? -1 : 1;
}
