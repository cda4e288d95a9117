using Quellmarch.Battlefield;
using Quellmarch.Squads;

namespace Quellmarch.Command;

/// <summary>Finds a place where a squad doesn't stand in others. There they would hide each other, and a click would select the wrong one.</summary>
public static class RoomBesideSquads
{
    private const float Alone = 22, Several = 30; // the radius of the room that a squad of one or more members needs
    private const float Step = 30;                // from one ring of places to the next
    private const int Rings = 6, Sides = 8;       // the first ring has so many places, and each further one as many more

    private static readonly List<Vector2> ring = [];

    /// <summary>
    /// The nearest free place that can be reached in a straight line, on the side from which the squad comes. Those that are leaving their places
    /// don't count. Without a free place, the squad goes where it was sent.
    /// </summary>
    public static Vector2 Find(SquadBehaviour squad, Vector2 place, List<SquadBehaviour>? leaving = null)
    {
        if (squad.world == null || IsFree(squad, place, leaving)) return place;
        for (var i = 1; i <= Rings; i++)
        {
            ring.Clear();
            Utils.GetPointsInCircle(i * Step, i * Sides, ring);
            var (best, shortest) = (place, float.PositiveInfinity);
            foreach (var side in ring)
            {
                var free = place + side;
                var way = Vector2.Distance(squad.Transform.Position.ToVector2(), free);
                if (way >= shortest || !IsFree(squad, free, leaving)) continue;
                if (NavMesh2dUtils.CheckStraightNavPath(place.ToVector3(), free.ToVector3(), out _, squad.GetNavMovementMask())) (best, shortest) = (free, way);
            }
            if (float.IsFinite(shortest)) return best;
        }
        return place;
    }

    private static float RoomOf(SquadBehaviour squad) => squad.Count > 1 ? Several : Alone;

    private static bool IsFree(SquadBehaviour squad, Vector2 place, List<SquadBehaviour>? leaving)
    {
        foreach (var other in squad.world!.GetSquads())
        {
            if (other == squad || !other.IsActiveAndEnabled || other.isSwapping || leaving != null && leaving.Contains(other)) continue;
            if (Utils.IsInRange(other.rallyPoint, place, RoomOf(squad) + RoomOf(other) - 1)) return false;
        }
        return true;
    }
}
