using Quellmarch.Battlefield;
using Quellmarch.Engine.Ground;

namespace Quellmarch.Squads;

/// <summary>
/// Where squads of one order gather if there is no way to their places, for example because a bridge is missing. Each soldier would otherwise look
/// for the nearest place by himself: some would stand in each other, and others would take a different road.
/// </summary>
internal sealed class GatheringPlace
{
    private const float FromEdge = 35; // half a squad

    private static readonly GroundPath way = new();

    private Vector2? common;

    /// <summary>Has to be called before each order.</summary>
    public void Forget() => common = null;

    /// <summary>Null if the squad can go to the place itself.</summary>
    public Vector2? Find(SquadBehaviour squad, Vector2 place)
    {
        if (CanReach(squad, place) || way.Count == 0) return null;
        var end = FindEnd(); // now, because the next search takes over the way
        if (common is { } gathering && CanReach(squad, gathering)) return gathering;
        common = end;
        return end;
    }

    /// <summary>
    /// Whether the player clicked on ground to which the squad has no way yet. Nobody can ever stand in a chasm, so a click there is for the squad's own side,
    /// unless the other side is much nearer. Otherwise the squad would leave its flag as soon as there is a bridge.
    /// </summary>
    public static bool IsBeyond(SquadBehaviour squad, Vector2 clicked)
    {
        if (squad.world is not { Exists: true, hasChasm: true }) return true;
        var ground = NavMesh2dUtils.AdjustsPositionToWorld(clicked, NavMesh2dUtils.NAV_SQUADS_ADJUST_DEFAULT_DISTANCE, squad.GetNavMovementMask());
        return !CanReach(squad, ground) && (way.Count == 0 || Vector2.Distance(clicked, way[^1]) > 2 * Vector2.Distance(clicked, ground));
    }

    private static bool CanReach(SquadBehaviour squad, Vector2 place) =>
        PathImplementation.FindPath(squad.Transform.Position.ToVector2(), place, squad.GetNavMovementMask(), way) && !way.IsPartial;

    /// <summary>Shortly before the end of the way, so that there is room for everybody.</summary>
    private static Vector2 FindEnd()
    {
        var left = FromEdge;
        for (var i = way.Count - 1; i > 0; i--)
        {
            var length = Vector2.Distance(way[i], way[i - 1]);
            if (length >= left) return Vector2.Lerp(way[i], way[i - 1], left / length);
            left -= length;
        }
        return way[0];
    }
}
