using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Ground;
using Quellmarch.Squads;

namespace Quellmarch.Stages;

/// <summary>
/// Squads that have to cross this trap wait in front of it until there is enough time, and then continue by themselves. Only squads that
/// are ordered directly onto the trap stay there.
/// </summary>
[Requires(typeof(PeripheralTrapScript))]
public sealed class TrapCaution : Component
{
    private const float Stragglers = 1.5f; // how many seconds later the last members of a squad arrive

    /// <summary>How far from the center the squads wait.</summary>
    public float distance = 190;

    private readonly Dictionary<SquadBehaviour, Order> orders = [];
    private readonly GroundPath way = new();
    private PeripheralTrapScript trap = null!;

    protected override void OnCreate() => trap = Get<PeripheralTrapScript>()!;

    protected override void OnPhysicsStep()
    {
        if (UniqueGameObjects.GetWorld() is not { } world) return;
        foreach (var squad in world.GetSquads())
        {
            if (squad.IsTeleporting || Vector2.Distance(squad.Transform.Position.ToVector2(), Transform.Position.ToVector2()) > distance) orders.Remove(squad);
            else if (!orders.TryGetValue(squad, out var order) || squad.rallyPoint != order.Told) Consider(squad);
            else if (order.Goal is { } goal && CanPass(squad, goal))
            {
                squad.ChangeSquadPosition(goal, showFeedback: false);
                orders[squad] = new Order(goal, null);
            }
        }
    }

    private void Consider(SquadBehaviour squad)
    {
        if (!squad.IsMoving()) return;
        var goal = squad.rallyPoint;
        var waits = !trap.Strikes(goal) && !CanPass(squad, goal);
        if (waits) squad.StopSquad();
        orders[squad] = new Order(squad.rallyPoint, waits ? goal : null);
    }

    /// <summary>
    /// True if the squad can cross the trap before it strikes, or if its way doesn't cross it. Squads that are too slow go when the trap
    /// has just opened, because that is their best chance.
    /// </summary>
    private bool CanPass(SquadBehaviour squad, Vector2 goal)
    {
        if (!SceneGround.Current.FindPath(squad.Transform.Position.ToVector2(), goal, AreaMask.Walkable, way)) return true;
        if (way.IsPartial && trap.OpenFor == 0) return false; // a closed trap blocks the way
        var middle = Transform.Position.ToVector2();
        var (length, until) = (0f, 0f);
        for (var corner = 1; corner < way.Count; corner++)
        {
            var (from, side) = (way[corner - 1], way[corner] - way[corner - 1]);
            var along = Math.Clamp(Vector2.Dot(middle - from, side) / side.LengthSquared(), 0, 1);
            if (trap.Strikes(from + side * along)) until = length + side.Length() * along + trap.instakillRange;
            length += side.Length();
        }
        return until == 0 || trap.HasJustOpened || until / (squad.GetSpeed() * Utils.FRAMES_PER_SECOND) + Stragglers < trap.OpenFor;
    }

    /// <summary>The latest order, and where the squad goes after waiting.</summary>
    private readonly record struct Order(Vector2 Told, Vector2? Goal);
}
