using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Command;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Ground;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Stages;

/// <summary>
/// The player's soldiers don't walk into this barrier while it is on, whether they follow an order, chase an enemy or take their places in a
/// formation.
/// </summary>
[Requires(typeof(PeripheralBarrierScript))]
public sealed class BarrierCaution : Component
{
    [NameOf("text")] private const string Reason = "REFUSED_BARRIER";

    private const float Reach = 30; // of the beams, with some room
    private const float StepBack = 5; // more than they can gain with one order or chase

    /// <summary>How far from the beams they stop.</summary>
    public float distance = 75;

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

    protected override void OnCreate()
    {
        barrier = Get<PeripheralBarrierScript>()!;
        foreach (var node in barrier.nodes)
            if (node.Get<HotkeyViewElementScript>() is { } tooltip) tooltip.descriptionKey = Reason;
    }

    protected override void OnPhysicsStep()
    {
        if (!IsShut || UniqueGameObjects.GetWorld() is not { } world) return;
        foreach (var squad in world.GetSquads())
            if (!squad.IsTeleporting) Hold(squad);
    }

    private void Hold(SquadBehaviour squad)
    {
        var isHeld = false;
        foreach (var slot in squad.GetSquadSlots())
        {
            if (slot.unit == null || slot.unit.Get<NavMovementBehaviour>() is not { } movement || !movement.IsMoving()) continue;
            var place = slot.unit.Transform.Position.ToVector2();
            var beam = FindNearest(place);
            if (Vector2.Distance(place, beam) > distance || !LeadsIn(place, movement.GetDestination())) continue;
            movement.StandStill();
            movement.GetNavMovement().Relocate(Vector2.Normalize(place - beam), StepBack, checkPhysics2d: false, checkNavMesh: true);
            isHeld = true;
        }
        if (!isHeld || !squad.IsMoving()) return; // it only chases somebody
        squad.HaltSquad();
        if (UniqueGameObjects.GetMainPlayer() is ArmyPlayerController player) player.ShowErrorFeedback(squad.rallyPoint, Reason);
    }

    private bool LeadsIn(Vector2 from, Vector2 to) => Vector2.Distance(FindNearest(to), to) < Reach
        || SceneGround.Current.FindPath(from, to, AreaMask.Walkable, way) && IsCrossedBy(way);

    /// <summary>The nearest point on the beams.</summary>
    private Vector2 FindNearest(Vector2 place)
    {
        var nearest = new Vector2(float.PositiveInfinity);
        for (var i = 1; i < barrier.nodes.Count; i++)
        {
            var (from, to) = Beam(i);
            var along = Math.Clamp(Vector2.Dot(place - from, to - from) / Vector2.DistanceSquared(from, to), 0, 1);
            var point = Vector2.Lerp(from, to, along);
            if (Vector2.Distance(place, point) < Vector2.Distance(place, nearest)) nearest = point;
        }
        return nearest;
    }

    private (Vector2 From, Vector2 To) Beam(int post) =>
        (barrier.nodes[post - 1].Transform.Position.ToVector2(), barrier.nodes[post].Transform.Position.ToVector2());

    /// <summary>True if the first two points are on different sides of the line through the last two.</summary>
    private static bool AreApart(Vector2 one, Vector2 other, Vector2 from, Vector2 to) => SideOf(one, from, to) * SideOf(other, from, to) < 0;

    private static float SideOf(Vector2 place, Vector2 from, Vector2 to) =>
        (to.X - from.X) * (place.Y - from.Y) - (to.Y - from.Y) * (place.X - from.X);
}
