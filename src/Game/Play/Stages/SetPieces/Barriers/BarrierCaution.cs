using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Command;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Ground;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Stages;

/// <summary>
/// The player's soldiers don't cross this barrier while it is on, whether they follow an order, chase an enemy, take their places in a
/// formation or leap.
/// </summary>
[Requires(typeof(PeripheralBarrierScript))]
public sealed class BarrierCaution : Component, LeapBarrier
{
    [NameOf("text")] private const string Reason = "REFUSED_BARRIER";

    private const float Reach = 30; // of the beams, with some room
    private const float StepBack = 5; // more than they can gain with one order or chase

    /// <summary>How far from the beams they stop.</summary>
    public float distance = 75;

    /// <summary>True if the beams only hurt. With <see cref="BarrierDetours"/>, soldiers then go around them, or through if there is no other way.</summary>
    public bool canBeCrossed;

    private readonly GroundPath way = new();
    private PeripheralBarrierScript barrier = null!;
    private World world = null!;

    /// <summary>True while the beams can hurt.</summary>
    internal bool IsShut => barrier.state == SwitchState.TurnedOn;

    /// <summary>The center of the middle beam.</summary>
    internal Vector2 Middle => Beam((barrier.nodes.Count + 1) / 2) is var (from, to) ? (from + to) / 2 : default;

    internal bool IsCrossedBy(GroundPath way)
    {
        for (var corner = 1; corner < way.Count; corner++)
            if (IsCrossed(way[corner - 1], way[corner])) return true;
        return false;
    }

    /// <summary>Also stops a leap that ends in the beams, but none that leads out of them.</summary>
    public bool Stops(TargetableBehaviour unit, Vector2 place)
    {
        if (!IsShut || canBeCrossed || unit.playerName != Players.PLAYER_0) return false;
        var (from, distance) = (unit.GetPosition(), Vector2.Distance(FindNearest(place), place));
        return IsCrossed(from, place) || distance < Reach && distance < Vector2.Distance(FindNearest(from), from);
    }

    protected override void OnCreate()
    {
        barrier = Get<PeripheralBarrierScript>()!;
        world = UniqueGameObjects.GetWorld()!;
        if (canBeCrossed) return;
        foreach (var node in barrier.nodes)
            if (node.Get<HotkeyViewElementScript>() is { } tooltip) tooltip.descriptionKey = Reason;
    }

    protected override void OnEnable() => world.leapBarriers.Add(this);

    protected override void OnDisable() => world.leapBarriers.Remove(this);

    protected override void OnPhysicsStep()
    {
        if (!IsShut || canBeCrossed) return;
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

    private bool IsCrossed(Vector2 start, Vector2 end)
    {
        for (var i = 1; i < barrier.nodes.Count; i++)
            if (Beam(i) is var (from, to) && AreApart(start, end, from, to) && AreApart(from, to, start, end)) return true;
        return false;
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
