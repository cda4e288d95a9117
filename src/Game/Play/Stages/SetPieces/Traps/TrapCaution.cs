using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Squads;

namespace Quellmarch.Stages;

/// <summary>
/// Squads that have to cross this trap wait in front of it until there is enough time, and then continue by themselves. They remember their
/// order whatever happens while they wait, until they get a new one. Only squads that are ordered directly onto the trap stay there.
/// </summary>
[Requires(typeof(PeripheralTrapScript))]
public sealed class TrapCaution : Component
{
    private const float Reserve = 1; // seconds, because soldiers get in each other's way
    private const float Step = 10; // between two points of the way that are checked
    private const float Company = 400; // from the center; soldiers farther away don't count as being with their squad

    /// <summary>How far from the deadly area the first of a squad stops.</summary>
    public float distance = 50;

    [NameOf("text")] private const string Waits = "SQUAD_WAITS_FOR_TRAP";

    private const float RemarkPause = 3; // seconds

    private static double lastRemark = double.NegativeInfinity;

    private readonly Dictionary<SquadBehaviour, SquadOrder> passing = []; // those nearby that don't have to wait
    private readonly HashSet<SquadBehaviour> held = [];                   // those nearby of whom somebody can't set out
    private readonly PathImplementation way = new();
    private PeripheralTrapScript trap = null!;

    static TrapCaution() => GameLoop.OnReset(static () => lastRemark = double.NegativeInfinity);

    private Vector2 Middle => Transform.Position.ToVector2();

    protected override void OnCreate() => trap = Get<PeripheralTrapScript>()!;

    protected override void OnPhysicsStep()
    {
        if (UniqueGameObjects.GetWorld() is not { } world) return;
        foreach (var squad in world.GetSquads())
        {
            if (squad.IsTeleporting) continue;
            if (squad.Order.Delay is { } delay && delay.Gate != null)
            {
                if (delay.Gate != this || !CanPass(squad, delay.Goal)) continue;
                squad.GoOn();
                passing[squad] = squad.Order;
            }
            else if (!IsNear(squad)) passing.Remove(squad);
            else
            {
                if (!IsReady(squad)) held.Add(squad);
                else if (held.Remove(squad)) passing.Remove(squad); // whoever was stunned before the trap may be too late
                if (IsOnItsWay(squad) && passing.GetValueOrDefault(squad) != squad.Order) Consider(squad);
            }
        }
    }

    private void Consider(SquadBehaviour squad)
    {
        var goal = squad.rallyPoint;
        if (FindCrossing(squad, goal) == 0) return;
        if (trap.Strikes(goal) || IsOnTrap(squad) || CanPass(squad, goal))
        {
            passing[squad] = squad.Order;
            return;
        }
        squad.Delay(goal, gate: this);
        // Usually they gather, but not if they would have to cross the trap for it.
        if (FindCrossing(squad, squad.Transform.Position.ToVector2()) == 0) squad.StopSquad();
        else squad.HaltSquad();
        Remark(squad);
    }

    /// <summary>One of a group speaks for all.</summary>
    private static void Remark(SquadBehaviour squad)
    {
        if (Time.Now - lastRemark < RemarkPause || UniqueGameObjects.GetMainPlayer() is not ArmyPlayerController player) return;
        lastRemark = Time.Now;
        player.ShowRemark(squad.Transform.Position.ToVector2(), Waits);
    }

    /// <summary>
    /// True if everybody can cross the trap before it strikes, or if their way doesn't cross it. Slow squads need the whole time, so they go
    /// without a reserve when the trap has just opened.
    /// </summary>
    private bool CanPass(SquadBehaviour squad, Vector2 goal)
    {
        var seconds = FindCrossing(squad, goal);
        return seconds == 0 || seconds + (trap.HasJustOpened ? 0 : Reserve) < trap.OpenFor && IsReady(squad);
    }

    /// <summary>How many seconds it takes until the last of the squad has left the trap behind; 0 if their way doesn't cross it.</summary>
    private float FindCrossing(SquadBehaviour squad, Vector2 goal)
    {
        var seconds = 0f;
        foreach (var slot in squad.GetSquadSlots())
        {
            if (slot.unit == null || slot.isArriving || slot.unit.Get<MovementBehaviour>() is not { } movement) continue;
            var place = slot.unit.Transform.Position.ToVector2();
            if (Vector2.Distance(place, Middle) > Company) continue;
            var speed = Math.Min(movement.TopSpeed, slot.order == null ? float.PositiveInfinity : slot.order.Pace);
            var ground = slot.unit.Get<NavMovement>()?.NavMeshAreaMask ?? NavMeshAreaMasks.Walkable; // Duzevu flies, but along the ways on the ground
            seconds = Math.Max(seconds, FindCrossing(place, goal, ground) / (speed * Utils.FRAMES_PER_SECOND));
        }
        return seconds;
    }

    /// <summary>The length of the way, on the ground, up to the last place that the trap strikes.</summary>
    private float FindCrossing(Vector2 from, Vector2 goal, int ground)
    {
        if (!way.CalculatePath(from, goal, ground)) return 0;
        var (length, until) = (0f, 0f);
        for (var corner = 1; corner < way.Length; corner++)
        {
            var (start, side) = (way.GetCorner(corner - 1), way.GetCorner(corner) - way.GetCorner(corner - 1));
            var sideLength = side.UndoGamePerspective().Length();
            for (var along = 0f; along < sideLength; along += Step)
                if (trap.Strikes(start + side * (along / sideLength))) until = length + along + Step;
            length += sideLength;
        }
        return until;
    }

    /// <summary>Some go on without an order: the mecha that whirls, and whoever returns to his place.</summary>
    private static bool IsOnItsWay(SquadBehaviour squad)
    {
        foreach (var slot in squad.GetSquadSlots())
            if (slot.unit != null && slot.unit.Get<NavMovementBehaviour>() is { } walk && walk.IsMoving()
                && Vector2.Distance(walk.GetDestination(), squad.rallyPoint + slot.position) < Step) return true;
        return squad.IsMoving();
    }

    private bool IsNear(SquadBehaviour squad)
    {
        foreach (var slot in squad.GetSquadSlots())
            if (slot.unit != null && trap.Strikes(slot.unit.Transform.Position.ToVector2(), distance)) return true;
        return false;
    }

    private bool IsOnTrap(SquadBehaviour squad) =>
        squad.GetSquadSlots().Exists(slot => slot.unit != null && trap.Strikes(slot.unit.Transform.Position.ToVector2()));

    /// <summary>False while somebody can't set out, for example because he is using a power. He would come too late.</summary>
    private static bool IsReady(SquadBehaviour squad) => squad.GetSquadSlots().TrueForAll(static slot =>
        slot.order == null || !Exists(slot.order.actions) || slot.order.actions.CanStopRunningAction(slot.order));
}
