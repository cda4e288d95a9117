using System.Runtime.CompilerServices;
using Quellmarch.Battlefield;
using Quellmarch.Enemies;
using Quellmarch.Engine.Ground;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Stages;

/// <summary>
/// Leads squads around a hostile barrier if there is a different way: over bridges and through barriers that have been turned. If there is
/// none, a <see cref="BarrierCaution"/> can stop them; otherwise they walk through.
/// </summary>
[Order(-1)] // runs before BarrierCaution stops the squad
public sealed class BarrierDetours : Component
{
    /// <summary>Once a squad is this close to a gate, it continues to the next.</summary>
    private const float Near = 60;

    /// <summary>Longer than any way, so that a doubtful one is only taken if there is no better one.</summary>
    private const float Doubt = 10_000;

    private static readonly Vector2[] sides = [new(Near, 0), new(-Near, 0), new(0, Near), new(0, -Near)];

    private readonly List<PeripheralBarrierScript> barriers = [];
    private readonly List<PeripheralBridgeScript> bridges = [];
    private readonly ConditionalWeakTable<SquadOrder, Journey> journeys = []; // each ends with its order
    private readonly GroundPath way = new();

    protected override void OnStart()
    {
        SceneObject.FindAll(barriers);
        barriers.RemoveAll(static barrier => barrier.IsOurs);
        SceneObject.FindAll(bridges);
    }

    protected override void OnPhysicsStep()
    {
        if (UniqueGameObjects.GetWorld() is not { } world) return;
        foreach (var squad in world.GetSquads())
        {
            if (squad.IsTeleporting) continue;
            var journey = journeys.GetOrCreateValue(squad.Order);
            var place = squad.Transform.Position.ToVector2();
            if (squad.rallyPoint != journey.Next) journey.Begin(squad.rallyPoint, FindGates(squad, squad.rallyPoint));
            else if (journey.Rest.Count == 0 || Vector2.Distance(place, journey.Next) > Near) continue;
            else if (squad.IsMoving() && !IsSafeForAll(squad, journey.Rest[0], evenIfCut: false)) continue; // too early: some would turn back
            if (journey.GoOn()) squad.GoTo(journey.Next);
        }
    }

    private bool IsSafeForAll(SquadBehaviour squad, Vector2 to, bool evenIfCut)
    {
        foreach (var slot in squad.GetSquadSlots())
            if (slot.unit != null && float.IsPositiveInfinity(MeasureWay(slot.unit.Transform.Position.ToVector2(), to, evenIfCut))) return false;
        return true;
    }

    /// <summary>Where two ways are nearly as long, some of those who stand around a place, or are sent there, take the other one.</summary>
    private int CountStrays(Vector2 around, Vector2 other)
    {
        var count = 0;
        foreach (var side in sides)
            if (float.IsPositiveInfinity(MeasureWay(around + side, other, evenIfCut: true))) count++;
        return count;
    }

    /// <summary>
    /// The gates on the shortest safe way. Empty if the direct way is safe, or if there is no safe way. A squad that is halfway through a gate
    /// has soldiers on both sides of it: they only go where each of them gets safely.
    /// </summary>
    private List<Vector2> FindGates(SquadBehaviour squad, Vector2 to)
    {
        // Beams don't hit flyers, but a BarrierCaution stops them too.
        var flies = (squad.GetNavMovementMask() & NavMeshAreaMasks.Air) != 0;
        if (flies && !barriers.Exists(static barrier => barrier.Get<BarrierCaution>() != null)) return [];
        var from = squad.Transform.Position.ToVector2();
        if (MeasureWay(from, to, evenIfCut: true) < float.PositiveInfinity && IsSafeForAll(squad, to, evenIfCut: true)) return [];
        List<Vector2> places = [from];
        foreach (var barrier in barriers)
            if (!barrier.IsShut) places.Add(barrier.Middle);
        foreach (var bridge in bridges)
        {
            if (bridge.state != SwitchState.TurnedOn) continue;
            var (foot, head) = bridge.GetEnds();
            places.Add(bridge.Transform.Position.ToVector2() + (foot + head) / 2);
        }
        places.Add(to);

        var lengths = new float[places.Count];
        var before = new int[places.Count];
        Array.Fill(lengths, float.PositiveInfinity, 1, places.Count - 1);
        var open = Enumerable.Range(0, places.Count).ToList();
        while (open.Count > 0)
        {
            var here = open.MinBy(i => lengths[i]);
            open.Remove(here);
            if (float.IsPositiveInfinity(lengths[here])) return [];
            if (here == places.Count - 1) break;
            foreach (var next in open)
            {
                var length = lengths[here] + MeasureWay(places[here], places[next], evenIfCut: false);
                if (length >= lengths[next] || here == 0 && !IsSafeForAll(squad, places[next], evenIfCut: false)) continue;
                length += Doubt * CountStrays(places[next], places[here]);
                if (here > 0) length += Doubt * CountStrays(places[here], places[next]);
                if (length < lengths[next]) (lengths[next], before[next]) = (length, here);
            }
        }
        List<Vector2> gates = [];
        for (var i = before[^1]; i > 0; i = before[i]) gates.Insert(0, places[i]);
        return gates;
    }

    /// <summary>Infinite if a hostile barrier is in the way. Also infinite if there is no way at all, unless that is to be ignored.</summary>
    private float MeasureWay(Vector2 from, Vector2 to, bool evenIfCut)
    {
        if (!PathImplementation.FindPath(from, to, AreaMask.Walkable, way) || way.IsPartial) return evenIfCut ? 0 : float.PositiveInfinity;
        foreach (var barrier in barriers)
            if (barrier.IsShut && barrier.IsCrossedBy(way)) return float.PositiveInfinity;
        return way.Length;
    }

    /// <summary>Where a squad goes now, and afterward.</summary>
    private sealed class Journey
    {
        public Vector2 Next { get; private set; } = new(float.NaN);
        public List<Vector2> Rest { get; } = [];

        public void Begin(Vector2 place, List<Vector2> gates)
        {
            Next = place;
            Rest.Clear();
            if (gates.Count == 0) return;
            Rest.AddRange(gates);
            Rest.Add(place);
        }

        public bool GoOn()
        {
            if (Rest.Count == 0) return false;
            Next = Rest[0];
            Rest.RemoveAt(0);
            return true;
        }
    }
}
