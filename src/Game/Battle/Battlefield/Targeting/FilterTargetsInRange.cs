namespace Quellmarch.Battlefield;

/// <summary>Collects the targets of an area from a search tree without allocating.</summary>
public sealed class FilterTargetsInRange
{
    public readonly Func<TargetableBehaviour, bool> cachedFilterDelegate;

    private TargetsFilter targetsFilter;

    public FilterTargetsInRange() => cachedFilterDelegate = Filter;

    public void Set(in TargetsFilter filter) => targetsFilter = filter;

    public void Clear() => targetsFilter.targets = null;

    /// <summary>Always returns false, so that the tree continues with the next candidate.</summary>
    public bool Filter(TargetableBehaviour target)
    {
        if (target.health != null && target.health.IsAlive() && target.IsActiveAndEnabled
            && (targetsFilter.targetType & target.targetType) != 0
            && (targetsFilter.movementSpaceType & target.movementSpaceType) != 0
            && target.CollidesRange(targetsFilter.areaCenter, targetsFilter.range))
            targetsFilter.targets!.Add(target);
        return false;
    }
}
