using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;

namespace Quellmarch.Stages;

/// <summary>
/// Says when machines should set out from here, so that the trap in front of them hits them while the player is behind it, at the switch. They wait
/// until none of the player's soldiers is left on this side, but no longer than until the switch has been captured.
/// </summary>
public sealed class TrapAmbush : Component
{
    private const float Moment = 0.5f; // seconds

    public PeripheralTrapScript trap = null!;
    public CapturableScript trapSwitch = null!;

    /// <summary>Seconds from here to the middle of the trap.</summary>
    public float walk = 7;

    /// <summary>Soldiers who are nearer would stop the machines before they reach the trap.</summary>
    public float range = 75;

    /// <summary>True for a moment, once while the trap is open.</summary>
    public bool IsTime() => MathF.Abs(trap.OpenFor - walk) < Moment && (trapSwitch.currentPlayer == Players.PLAYER_0 || !IsSomebodyHere());

    private bool IsSomebodyHere() => UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_0).Exists(unit =>
        unit.targetType == TargetType.Unit && unit.IsAlive() && Utils.IsInRange(Transform.Position.ToVector2(), unit.GetPosition(), range));
}
