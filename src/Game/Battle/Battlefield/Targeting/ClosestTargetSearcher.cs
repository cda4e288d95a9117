namespace Quellmarch.Battlefield;

/// <summary>
/// Finds the best target in range. Targets ordered by the player come first, then recent attackers (if the search considers them),
/// then the preferred targets, and finally the nearest. Searches allocate nothing.
/// </summary>
public sealed partial class ClosestTargetSearcher : TargetSearcher
{
    private readonly List<TargetableBehaviour> targetUnits = new(100);
    private readonly TargetableFilter validTargetsFilter;
    private World? world;

    public ClosestTargetSearcher() => validTargetsFilter = new TargetableFilter(this);

    public BetterTargetFunction? IsBetterTargetThanPreviousFn { get; set; }

    public void Init() => world = UniqueGameObjects.GetWorld();

    public TargetableBehaviour? FindTarget(TargetSearcherParams p, Range range, Vector2 rangeCenter)
    {
        validTargetsFilter.Configure(p, range, rangeCenter);
        var ordered = FindOrderedTarget(p);
        if (ordered != null) return ordered;

        targetUnits.Clear();
        if (p.smartTarget && p.source != null && !p.source.AttackingUnits.IsEmpty())
        {
            p.source.AttackingUnits.Collect(targetUnits);
            DropInvalidTargets();
        }
        if (targetUnits.Count == 0) CollectValidTargets(p, range, rangeCenter, targetUnits);
        return GetBest(p);
    }

    public void CollectValidTargets(TargetSearcherParams p, Range range, Vector2 rangeCenter, List<TargetableBehaviour> targets)
    {
        if (world == null) return;
        var area = Utils.BoundsFromRange(rangeCenter, range.maxRange);
        var players = p.GetTargetPlayers();
        for (var i = 0; i < players.Count; i++)
            foreach (var target in world.GetQuadTree(players[i]).Enumerator(area))
                if (ValidateTarget(p, range, rangeCenter, target)) targets.Add(target);
        if (p.sorter != null) TargetSorting.Sort(targets, p.sorter);
    }

    public void CollectValidTargets(TargetSearcherParams p, Range range, Vector2 rangeCenter, List<TargetableBehaviour> targets, TargetSearcherComparer sortBy)
    {
        CollectValidTargets(p, range, rangeCenter, targets);
        TargetSorting.Sort(targets, sortBy);
    }

    /// <summary>A target that the player has marked, or that has to be attacked while moving.</summary>
    private TargetableBehaviour? FindOrderedTarget(TargetSearcherParams p)
    {
        if (p.source == null || world == null) return null;
        var controller = world.GetPlayerController(p.source.playerName);
        if (controller == null) return null;
        if (p.source.ManualTargetMove is { Exists: true } enemy && !validTargetsFilter.Filter(enemy)) return enemy;
        foreach (var target in controller.GetManualTargets())
            if (!validTargetsFilter.Filter(target)) return target;
        return null;
    }

    private void DropInvalidTargets()
    {
        var valid = 0;
        for (var i = 0; i < targetUnits.Count; i++)
            if (!validTargetsFilter.Filter(targetUnits[i])) targetUnits[valid++] = targetUnits[i];
        targetUnits.RemoveRange(valid, targetUnits.Count - valid);
    }

    private TargetableBehaviour? GetBest(TargetSearcherParams p)
    {
        if (targetUnits.Count == 0) return null;
        var best = targetUnits[0];
        // Already sorted.
        if (p.sorter != null) return best;
        for (var i = 1; i < targetUnits.Count; i++)
            if (validTargetsFilter.Sort(targetUnits[i], best) < 0) best = targetUnits[i];
        return best;
    }
}
