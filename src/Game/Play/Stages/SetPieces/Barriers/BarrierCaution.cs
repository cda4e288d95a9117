using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Ground;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Stages;

/// <summary>
/// Squads stop in front of this barrier while it is on, even if they are only passing through it on their way. To send a squad through, the
/// player has to order it again to a place right behind the barrier.
/// </summary>
[Requires(typeof(PeripheralBarrierScript))]
public sealed class BarrierCaution : Component
{
    /// <summary>How far from the beams the squads stop.</summary>
    public float distance = 75;

    /// <summary>Places this close to the beams count as right behind the barrier.</summary>
    public float meantDistance = 140;

    private readonly HashSet<SquadBehaviour> warned = [];
    private readonly GroundPath way = new();
    private PeripheralBarrierScript barrier = null!;

    /// <summary>True while the beams can kill.</summary>
    internal bool IsShut => barrier.state == SwitchState.TurnedOn;

    /// <summary>The center of the middle beam.</summary>
    internal Vector2 Middle => Beam((barrier.nodes.Count + 1) / 2) is var (from, to) ? (from + to) / 2 : default;

    internal bool IsCrossedBy(GroundPath way)
    {
        for (var corner = 1; corner < way.Count; corner++)
        {
            var (start, end) = (way[corner - 1], way[corner]);
            for (var i = 1; i < barrier.nodes.Count; i++)
                if (Beam(i) is var (from, to) && AreApart(start, end, from, to) && AreApart(from, to, start, end)) return true;
        }
        return false;
    }

    protected override void OnCreate() => barrier = Get<PeripheralBarrierScript>()!;

    protected override void OnPhysicsStep()
    {
        if (UniqueGameObjects.GetWorld() is not { } world) return;
        foreach (var squad in world.GetSquads())
        {
            if (!IsShut || !IsNear(squad.Transform.Position.ToVector2(), distance)) warned.Remove(squad);
            else if (squad.IsMoving() && !MeansIt(squad) && LeadsAcross(squad))
            {
                warned.Add(squad);
                squad.StopSquad();
            }
        }
    }

    private bool MeansIt(SquadBehaviour squad) => warned.Contains(squad) && IsNear(squad.rallyPoint, meantDistance);

    private bool IsNear(Vector2 place, float limit)
    {
        for (var i = 1; i < barrier.nodes.Count; i++)
        {
            var (from, to) = Beam(i);
            var along = Math.Clamp(Vector2.Dot(place - from, to - from) / Vector2.DistanceSquared(from, to), 0, 1);
            if (Vector2.Distance(place, Vector2.Lerp(from, to, along)) < limit) return true;
        }
        return false;
    }

    private bool LeadsAcross(SquadBehaviour squad) =>
        SceneGround.Current.FindPath(squad.Transform.Position.ToVector2(), squad.rallyPoint, AreaMask.Walkable, way) && IsCrossedBy(way);

    private (Vector2 From, Vector2 To) Beam(int post) =>
        (barrier.nodes[post - 1].Transform.Position.ToVector2(), barrier.nodes[post].Transform.Position.ToVector2());

    /// <summary>True if the first two points are on different sides of the line through the last two.</summary>
    private static bool AreApart(Vector2 one, Vector2 other, Vector2 from, Vector2 to) => SideOf(one, from, to) * SideOf(other, from, to) < 0;

    private static float SideOf(Vector2 place, Vector2 from, Vector2 to) =>
        (to.X - from.X) * (place.Y - from.Y) - (to.Y - from.Y) * (place.X - from.X);
}
