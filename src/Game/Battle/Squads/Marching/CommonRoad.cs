using Quellmarch.Battlefield;
using Quellmarch.Engine.Ground;

namespace Quellmarch.Squads;

/// <summary>
/// Where several roads are about as long, squads of one group would take different ones because each starts and ends in a different place. This
/// finds a place on the first squad's road that leads the others along it.
/// </summary>
internal static class CommonRoad
{
    private const float Apart = 200;       // two roads are different if they are this far from each other
    private const float LongestWay = 1.25f; // compared with the squad's own road

    private static readonly GroundPath first = new(), own = new(), part = new();

    /// <summary>Null if the squad takes the same road anyway, or if that would be a long way around for it. Both already have their orders.</summary>
    public static Vector2? FindJunction(SquadBehaviour leader, SquadBehaviour squad)
    {
        if (!FindRoad(leader, first) || !FindRoad(squad, own)) return null;
        if (SquadRoad.FindFarthest(first, own, Apart) is not { } junction || !Find(squad, junction, part)) return null;
        var way = part.Length;
        return PathImplementation.FindPath(junction, squad.rallyPoint, squad.GetNavMovementMask(), part) && way + part.Length <= LongestWay * own.Length
            ? junction : null;
    }

    /// <summary>The way of the member who sets out first, because the others follow him. From the middle of the squad it can be a different one.</summary>
    private static bool FindRoad(SquadBehaviour squad, GroundPath path)
    {
        if (squad.squadSlots.Find(static slot => slot.unit != null && slot.order != null && !slot.isArriving) is not { } member)
            return Find(squad, squad.rallyPoint, path);
        var goal = (squad.rallyPoint + member.position).RoundCoordinates(); // a hero who flies there takes his order only at the take-off
        return PathImplementation.FindPath(member.unit!.Transform.Position.ToVector2(), goal, squad.GetNavMovementMask(), path)
            && !path.IsPartial;
    }

    private static bool Find(SquadBehaviour squad, Vector2 goal, GroundPath path) =>
        PathImplementation.FindPath(squad.Transform.Position.ToVector2(), goal, squad.GetNavMovementMask(), path) && !path.IsPartial;
}
