using Quellmarch.Battlefield;

namespace Quellmarch.Squads;

/// <summary>
/// Around a pit, the shorter way changes within a step. Members who stand on both sides of that line would part, so this leads each of them along
/// the way of those who have already set out.
/// </summary>
internal static class SquadRoad
{
    private const float Together = 150; // where two roads begin and end
    private const float Apart = 150;    // between that, if they lead around something

    /// <summary>A place on the others' road if this member is about to take a different one to the same goal. Usually null.</summary>
    public static Vector2? FindJunction(SquadMemberBehaviour member, NavMovementPathImplementation movement)
    {
        if (member.squad == null || movement.Road is not { } own) return null;
        foreach (var slot in member.squad.squadSlots)
        {
            if (slot.unit == null || slot.unit == member.Object || slot.unit.Get<NavMovementPathImplementation>()?.Road is not { } road) continue;
            if (Vector2.Distance(road[^1], own[^1]) > Together || road.GetDistance(own[0]) > Together) continue;
            var (farthest, junction) = (Apart, (Vector2?)null);
            for (var i = 1; i < road.Count - 1; i++)
                if (own.GetDistance(road[i]) is var distance && distance > farthest) (farthest, junction) = (distance, road[i]);
            return junction;
        }
        return null;
    }
}
