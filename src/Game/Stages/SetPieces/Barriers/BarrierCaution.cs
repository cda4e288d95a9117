using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Stages;

/// <summary>Squads stop before this barrier while it is on. Whoever sends them on then means it.</summary>
[Requires(typeof(PeripheralBarrierScript))]
public sealed class BarrierCaution : Component
{
    /// <summary>From its beams.</summary>
    public float distance = 75;

    private readonly HashSet<SquadBehaviour> warned = [];
    private PeripheralBarrierScript barrier = null!; // from its creation on

    protected override void OnCreate() => barrier = Get<PeripheralBarrierScript>()!;

    protected override void OnPhysicsStep()
    {
        if (UniqueGameObjects.GetWorld() is var world && world == null) return;
        foreach (var squad in world.GetSquads())
        {
            if (barrier.state != SwitchState.TurnedOn || !IsNear(squad.Transform.Position.ToVector2())) warned.Remove(squad);
            else if (warned.Add(squad) && squad.IsMoving()) squad.StopSquad();
        }
    }

    private bool IsNear(Vector2 place)
    {
        for (var i = 1; i < barrier.nodes.Count; i++)
        {
            var (from, to) = (barrier.nodes[i - 1].Transform.Position.ToVector2(), barrier.nodes[i].Transform.Position.ToVector2());
            var along = Math.Clamp(Vector2.Dot(place - from, to - from) / Vector2.DistanceSquared(from, to), 0, 1);
            if (Vector2.Distance(place, Vector2.Lerp(from, to, along)) < distance) return true;
        }
        return false;
    }
}
