using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Command;

/// <summary>Finds the player's squad at a point.</summary>
public static class SquadsUnderPointer
{
    private const float WidestGroup = 120; // a squad more scattered than this can't be clicked between its members

    /// <summary>The closest squad with a member at this point; null if there is none.</summary>
    public static SquadBehaviour? FindTouched(int player, Vector2 point, List<SquadBehaviour> squads) =>
        FindNearest(player, point, squads, squad => IsTouched(squad, point));

    /// <summary>Only counts members that are drawn over a structure with this Y coordinate.</summary>
    public static SquadBehaviour? FindInFrontOf(float structureY, int player, Vector2 point, List<SquadBehaviour> squads) =>
        FindNearest(player, point, squads, squad => IsInFrontOf(squad, point, structureY));

    /// <summary>The closest squad that has this point between its members; null if there is none.</summary>
    public static SquadBehaviour? FindAround(int player, Vector2 point, List<SquadBehaviour> squads) =>
        FindNearest(player, point, squads, squad => IsBetweenMembers(squad, point));

    private static SquadBehaviour? FindNearest(int player, Vector2 point, List<SquadBehaviour> squads, Predicate<SquadBehaviour> isThere)
    {
        SquadBehaviour? best = null;
        var bestDistance = float.MaxValue;
        foreach (var squad in squads)
        {
            if (!CanSelectSquad(squad, player) || !isThere(squad)) continue;
            var distance = GetSquadDistanceForUnitDrag(squad, point);
            if (best == null || distance < bestDistance) (best, bestDistance) = (squad, distance);
        }
        return best;
    }

    public static bool CanSelectSquad(SquadBehaviour squad, int player) =>
        squad.Enabled && squad.IsSelectable() && (squad.targetable == null || squad.targetable.player == player) && squad.HasUnits();

    /// <summary>The distance to the squad's position or to its nearest member. Flying members count where they are drawn.</summary>
    public static float GetSquadDistanceForUnitDrag(SquadBehaviour squad, Vector2 point)
    {
        var distance = Vector2.Distance(squad.Transform.Position.ToVector2(), point);
        foreach (var slot in squad.squadSlots)
        {
            if (slot.unit == null) continue;
            var member = slot.unit.GetTargetable();
            var place = member != null && member.movementSpaceType == MovementSpaceType.Air
                ? member.GetTargetPoint()
                : slot.unit.Transform.Position.ToVector2();
            distance = Math.Min(distance, Vector2.Distance(place, point));
        }
        return distance;
    }

    private static bool IsBetweenMembers(SquadBehaviour squad, Vector2 point)
    {
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var slot in squad.squadSlots)
        {
            var body = slot.unit == null || !slot.unit.ActiveInScene ? null : slot.unit.GetTargetable();
            if (body == null) continue;
            (low, high) = (Vector2.Min(low, body.GetTargetPoint()), Vector2.Max(high, body.GetTargetPoint()));
        }
        return Vector2.Distance(low, high) <= WidestGroup && point == Vector2.Clamp(point, low, high);
    }

    private static bool IsFlying(SceneObject unit) => unit.GetTargetable() is { movementSpaceType: MovementSpaceType.Air };

    private static bool IsInFrontOf(SquadBehaviour squad, Vector2 point, float structureY) => squad.squadSlots.Exists(slot =>
        slot.unit is { Exists: true, ActiveInScene: true } unit && (unit.Transform.Position.Y <= structureY || IsFlying(unit))
        && unit.Get<BasicSpriteTouchBehaviour>() is { } picture && picture.IsBodyAt(point));

    private static bool IsTouched(SquadBehaviour squad, Vector2 point) => squad.squadSlots.Exists(slot =>
        slot.unit is { Exists: true, ActiveInScene: true } unit && unit.Get<BasicSpriteTouchBehaviour>() is { } picture
        && (picture.EvaluateTouch(point) || unit.Get<BoundsTouchBehaviour>() is { } box && box.EvaluateTouch(point)));
}
