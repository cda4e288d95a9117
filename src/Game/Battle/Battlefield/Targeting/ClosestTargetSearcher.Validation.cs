using Quellmarch.Engine.Ground;

namespace Quellmarch.Battlefield;

// Decides whether something can be a target. Fast checks come first, lines across the battlefield last.
public sealed partial class ClosestTargetSearcher
{
    public bool ValidateTarget(TargetSearcherParams p, Range? range, Vector2 rangeCenter, TargetableBehaviour? t)
    {
        if (t == null || p.ignoreSelf && t == p.source) return false;
        return (t.canBeTarget || p.ignoreCanBeTarget) && t.IsLiving
            && (p.targetType & t.targetType) != 0 && (p.movementTargetType & t.movementSpaceType) != 0
            && (range == null || IsInRange(range, rangeCenter, t))
            && (p.GetTargetPlayerFlags() & t.playerFlags) != 0
            && !LacksMark(p, t)
            && (!p.checkStraightNavPath || IsReachedStraight(p, t))
            && (!p.checkInsideVision || p.source == null || p.source.InsideVision(t))
            && (p.ignoreBarriers || !IsBehindBarrier(p, t))
            && (p.validator == null || p.validator.IsValidTarget(t));
    }

    /// <summary>Some targets have to be marked by the searching player, and some searches require it for all targets.</summary>
    private static bool LacksMark(TargetSearcherParams p, TargetableBehaviour t)
    {
        if (t.isAutotargetable && p.manualPriorityFilter != TargetSearcherParams.ManualPriorityFilter.OnlyManual) return false;
        var searching = p.SearchingPlayer;
        if (searching == Players.NO_PLAYER || t.player == searching) return false;
        if (p.source != null && p.source.ManualTargetMove == t) return false;
        return !t.IsManualTarget(Players.GetPlayerFlags(searching));
    }

    /// <summary>A target is only too close if all of it is inside the minimum range.</summary>
    private static bool IsInRange(Range range, Vector2 rangeCenter, TargetableBehaviour t) =>
        t.CollidesRange(rangeCenter, range.maxRange) && !(range.minRange > 0 && t.InsideRange(rangeCenter, range.minRange));

    private static bool IsReachedStraight(TargetSearcherParams p, TargetableBehaviour t) =>
        NavMesh2dUtils.CheckStraightNavPath(new Vector3(PlaceOf(p), 0), t.Transform.Position, out _, NavMeshAreaMasks.Walkable)
            && (p.source == null || p.source.CanLeapTo(t.GetPosition()));

    /// <summary>A unit flying above the barrier isn't behind it, because it also shoots from there.</summary>
    private static bool IsBehindBarrier(TargetSearcherParams p, TargetableBehaviour t) =>
        Colliders.LineCast(PlaceOf(p), t.GetPosition(), out var hit) && !(Exists(t.Barrier) && t.Barrier.IsCollider(hit.Collider))
            && Colliders.OverlapPoint(t.GetPosition(), Colliders.RaycastLayers) != hit.Collider;

    private static Vector2 PlaceOf(TargetSearcherParams p)
    {
        if (p.source != null) return p.source.GetPosition();
        return p.transform == null ? Vector2.Zero : p.transform.LocalPosition.ToVector2();
    }
}
