using Quellmarch.Battlefield;
using Quellmarch.Units;

namespace Quellmarch.Squads;

/// <summary>Finds a place where a squad doesn't stand in others. There they would hide each other, and a click would select the wrong one.</summary>
public static class RoomBesideSquads
{
    private const float Soldier = 22, Large = 30; // the radius of the room that a single soldier needs, and a machine or a whole squad
    private const float Tolerance = 0.85f;        // of that room is enough for a squad that already stands there
    private const float Heap = 0.6f;              // with less than that, two squads look like one
    private const float Step = 30;                // from one ring of places to the next
    private const int Rings = 6, Sides = 8;       // the first ring has so many places, and each further one as many more

    private static readonly List<Vector2> ring = [];

    /// <summary>
    /// The nearest free place that can be reached in a straight line, on the side from which the squad comes. Those that are leaving their places
    /// don't count. Without a free place, the squad goes where it was sent.
    /// </summary>
    /// <param name="avoidsDanger">False if the player has chosen a place on a trap himself.</param>
    public static Vector2 Find(SquadBehaviour squad, Vector2 place, List<SquadBehaviour>? leaving = null, bool avoidsDanger = false)
    {
        if (squad.world == null || squad.KeepsToPlace || IsFree(squad, place, leaving) && !(avoidsDanger && IsDangerous(squad, place))) return place;
        var from = squad.Transform.Position.ToVector2();
        return FindBeside(squad, place, free =>
            IsFree(squad, free, leaving) && !IsDangerous(squad, free) ? Vector2.Distance(from, free) : null);
    }

    /// <summary>
    /// The same for a squad that already stands somewhere. It only leaves if it is hidden, hides others or is in danger. Of the nearest places, it takes
    /// the one with the lowest price; null means that a place is no use.
    /// </summary>
    public static Vector2 FindForStanding(SquadBehaviour squad, Func<Vector2, float?> getPrice)
    {
        var here = squad.Transform.Position.ToVector2();
        if (squad.world == null || squad.KeepsToPlace || IsInSight(squad, here, Tolerance) && !IsDangerous(squad, here)) return here;
        var place = FindBeside(squad, here, free => IsInSight(squad, free, 1) && !IsDangerous(squad, free) ? getPrice(free) : null);
        return place != here || !IsDangerous(squad, here) ? place // in a crowd, it's better to be hidden than to be hit
            : FindBeside(squad, here, free => IsDangerous(squad, free) ? null : getPrice(free));
    }

    /// <summary>Whether it stands in the middle of others, so that even a squad in a fight should step aside.</summary>
    public static bool IsHidden(SquadBehaviour squad) =>
        squad.world != null && !squad.KeepsToPlace && !IsInSight(squad, squad.Transform.Position.ToVector2(), Heap);

    /// <summary>The nearest free place outside a circle in which the squad stands now. Without one, it stays.</summary>
    public static Vector2 FindOutside(SquadBehaviour squad, Vector2 here, Vector2 center, float radius) =>
        FindBeside(squad, here, free => Vector2.Distance(free, center) >= radius && IsFree(squad, free, null) && !IsDangerous(squad, free)
            ? Vector2.Distance(here, free) : null);

    /// <summary>True if one of them would be on a trap, for example.</summary>
    public static bool IsDangerous(SquadBehaviour squad, Vector2 place)
    {
        foreach (var slot in squad.squadSlots)
            if (squad.world != null && squad.world.IsDangerous(place + slot.position)) return true;
        return false;
    }

    private static Vector2 FindBeside(SquadBehaviour squad, Vector2 place, Func<Vector2, float?> getPrice)
    {
        for (var i = 1; i <= Rings; i++)
        {
            ring.Clear();
            Utils.GetPointsInCircle(i * Step, i * Sides, ring);
            var (best, lowest) = (place, float.PositiveInfinity);
            foreach (var side in ring)
            {
                var free = place + side;
                if (getPrice(free) is not { } price || price >= lowest) continue;
                if (NavMesh2dUtils.CheckStraightNavPath(place.ToVector3(), free.ToVector3(), out _, squad.GetNavMovementMask())) (best, lowest) = (free, price);
            }
            if (float.IsFinite(lowest)) return best;
        }
        return place;
    }

    private static bool IsFree(SquadBehaviour squad, Vector2 place, List<SquadBehaviour>? leaving)
    {
        foreach (var other in squad.world!.GetSquads())
            if (Counts(other, squad) && leaving?.Contains(other) != true && Utils.IsInRange(other.rallyPoint, place, GetRoom(squad, other))) return false;
        return true;
    }

    /// <summary>In the picture, figures need as much room above and below each other as beside each other.</summary>
    private static bool IsInSight(SquadBehaviour squad, Vector2 place, float part)
    {
        foreach (var other in squad.world!.GetSquads())
        {
            if (!Counts(other, squad)) continue;
            var room = part * GetRoom(squad, other);
            var hasDestination = other.Order.Target == null || other.Order.HasPlaceInFight;
            if (hasDestination && Vector2.Distance(other.rallyPoint, place) < room) return false;
            if (!other.IsMoving() && Vector2.Distance(other.Transform.Position.ToVector2(), place) < room) return false;
        }
        return true;
    }

    /// <summary>A pet comes along with its master.</summary>
    private static bool Counts(SquadBehaviour other, SquadBehaviour squad) =>
        other != squad && other.master != squad && other.IsActiveAndEnabled && !other.isSwapping && other.HasLivingUnits();

    private static float GetRoom(SquadBehaviour one, SquadBehaviour other) => RoomOf(one) + RoomOf(other) - 1;

    private static float RoomOf(SquadBehaviour squad) =>
        squad.Count == 1 && squad.GetSquadUnit(0) is { Exists: true } unit && unit.GetTargetable() is { } body && !ElbowRoom.IsLarge(body) ? Soldier : Large;
}
