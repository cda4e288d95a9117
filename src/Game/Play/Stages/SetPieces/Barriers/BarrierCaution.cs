using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Command;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Ground;
using Quellmarch.Squads;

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

    private readonly GroundPath way = new();
    private PeripheralBarrierScript barrier = null!;
    private World world = null!;

    /// <summary>Also stops a leap that ends in the beams, but none that leads out of them.</summary>
    public bool Stops(TargetableBehaviour unit, Vector2 place)
    {
        if (!barrier.IsShut || unit.playerName != Players.PLAYER_0) return false;
        var (from, distance) = (unit.GetPosition(), Vector2.Distance(barrier.FindNearest(place), place));
        return barrier.IsCrossed(from, place) || distance < Reach && distance < Vector2.Distance(barrier.FindNearest(from), from);
    }

    public bool Endangers(Vector2 place) => barrier.IsShut && Vector2.Distance(barrier.FindNearest(place), place) < Reach;

    protected override void OnCreate()
    {
        barrier = Get<PeripheralBarrierScript>()!;
        world = UniqueGameObjects.GetWorld()!;
        foreach (var node in barrier.nodes)
            if (node.Get<HotkeyViewElementScript>() is { } tooltip) tooltip.descriptionKey = Reason;
    }

    protected override void OnEnable() => world.leapBarriers.Add(this);

    protected override void OnDisable() => world.leapBarriers.Remove(this);

    protected override void OnPhysicsStep()
    {
        if (!barrier.IsShut) return;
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
            var beam = barrier.FindNearest(place);
            if (Vector2.Distance(place, beam) > distance || !LeadsIn(place, movement.GetDestination())) continue;
            movement.StandStill();
            movement.GetNavMovement().Relocate(Vector2.Normalize(place - beam), StepBack, checkPhysics2d: false, checkNavMesh: true);
            isHeld = true;
        }
        if (!isHeld || !squad.IsMoving()) return; // it only chases somebody
        squad.HaltSquad();
        if (UniqueGameObjects.GetMainPlayer() is ArmyPlayerController player) player.ShowErrorFeedback(squad.rallyPoint, Reason);
    }

    private bool LeadsIn(Vector2 from, Vector2 to) => Vector2.Distance(barrier.FindNearest(to), to) < Reach
        || PathImplementation.FindPath(from, to, AreaMask.Walkable, way) && barrier.IsCrossedBy(way);
}
