using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Squads;

namespace Quellmarch.Army;

/// <summary>
/// The way of a new squad to its waiting place. No player has sent it there, so if it is attacked on the way, it stops and defends itself.
/// </summary>
[Requires(typeof(SquadBehaviour))]
public sealed class FirstMarchScript : Component
{
    private SquadBehaviour squad = null!;
    private SquadOrder? march; // null once it is over

    public void Begin() => march = squad.Order;

    protected override void OnCreate() => squad = Get<SquadBehaviour>()!;

    protected override void OnPhysicsStep()
    {
        if (squad.Order != march || squad.IsTeleporting || !squad.IsMoving() || squad.Attacker is not { } attacker || !CanHit(attacker)) return;
        march = null;
        squad.StopSquad();
    }

    private bool CanHit(TargetableBehaviour enemy)
    {
        foreach (var slot in squad.squadSlots)
            if (slot.unit != null && slot.unit.Get<RangeAttack>() is { Exists: true } attack
                && attack.ValidateTarget(squad.attackRange, Transform.Position.ToVector2(), enemy)) return true;
        return false;
    }
}
