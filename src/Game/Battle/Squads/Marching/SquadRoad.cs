using Quellmarch.Battlefield;
using Quellmarch.Engine.Ground;

namespace Quellmarch.Squads;

/// <summary>
/// Around a pit, the shorter way changes within a step. Members who stand on both sides of that line would part, so this leads each of them along
/// the way of those who have already set out.
/// </summary>
internal static class SquadRoad
{
    private const float Together = 100; // where they set out
    private const float SameOrder = 24; // the goals of their squad are this near to each other; less than from one member to the next
    private const float Apart = 150;    // on the way, if it leads around something

    /// <summary>A place on the others' road if this member is about to take a different one for the same order. Usually null.</summary>
    public static Vector2? FindJunction(SquadMemberBehaviour member, GroundPath own)
    {
        if (member.squad == null || member.squadSlotIndex >= member.squad.Count) return null;
        var goal = own[^1] - member.squad.squadSlots[member.squadSlotIndex].position;
        foreach (var slot in member.squad.squadSlots)
        {
            if (slot.unit == null || slot.unit == member.Object || slot.unit.Get<NavMovementPathImplementation>()?.Road is not { } road) continue;
            if (Vector2.Distance(road[^1] - slot.position, goal) > SameOrder || road.IsOlderThan(own)) continue;
            if (Vector2.Distance(road[0], own[0]) <= Together || Vector2.Distance(slot.unit.Transform.Position.ToVector2(), own[0]) <= Together)
                return FindFarthest(road, own, Apart);
        }
        return null;
    }

    /// <summary>The corner of the road that is farthest from a squad's own one; null if all are nearer than this.</summary>
    public static Vector2? FindFarthest(GroundPath road, GroundPath own, float apart)
    {
        var (farthest, junction) = (apart, (Vector2?)null);
        for (var i = 1; i < road.Count - 1; i++)
            if (own.GetDistance(road[i]) is var distance && distance > farthest) (farthest, junction) = (distance, road[i]);
        return junction;
    }
}
