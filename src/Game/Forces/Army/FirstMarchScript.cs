using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Squads;

namespace Quellmarch.Army;

/// <summary>
/// The way of a new squad to its waiting place. No player has sent it there, so if it is attacked on the way, it stops and defends itself. As long as
/// it waits, it guards its base: it comes closer if it can't hit whoever attacks that.
/// </summary>
[Requires(typeof(SquadBehaviour))]
public sealed class FirstMarchScript : Component
{
    private const float PartOfRange = 0.7f; // so that the enemy can move a little

    private SquadBehaviour squad = null!;
    private SquadOrder? march;
    private bool isOver;

    private Vector2 Place => Transform.Position.ToVector2();

    public void Begin() => (march, isOver) = (squad.Order, false);

    /// <summary>Does nothing if the squad already reaches him, or has something else to do.</summary>
    public void GoCloserTo(TargetableBehaviour raider)
    {
        if (squad.Order != march || !squad.targetable!.EnemyPlayers.Contains(raider.playerName)) return;
        if (IsBusy() || CanHit(raider) || !squad.CanReach(raider)) return;
        var enemy = raider.GetPosition();
        var distance = MathF.Sqrt(Utils.DistancePerspectiveSqr(Place, enemy));
        var closer = Vector2.Lerp(enemy, Place, Math.Min(PartOfRange * squad.attackRange.maxRange / distance, 1));
        isOver = false;
        squad.GoTo(RoomBesideSquads.Find(squad, closer, avoidsDanger: true));
    }

    protected override void OnCreate() => squad = Get<SquadBehaviour>()!;

    protected override void OnEnable() => squad.EventSquadSwapCompleted.Add(HandOver); // forgotten when the squad ends

    protected override void OnPhysicsStep()
    {
        if (isOver || squad.Order != march || squad.IsTeleporting || !squad.IsMoving() || squad.Attacker is not { } attacker || !CanHit(attacker)) return;
        isOver = true;
        squad.StopSquad();
    }

    /// <summary>A change of armor sends nobody anywhere.</summary>
    private void HandOver(SquadBehaviour before, SquadBehaviour successor)
    {
        if (successor.Order == march) successor.Object.AddComponentIfNotExist<FirstMarchScript>().Begin();
    }

    /// <summary>Whether it walks, shoots or reloads. A brawler can drill at any other time.</summary>
    private bool IsBusy()
    {
        if (squad.IsTeleporting || squad.IsMoving()) return true;
        foreach (var slot in squad.squadSlots)
            if (!squad.IsIdle(slot) && slot.unit!.Get<MechaBrawlerMineBehaviour>() is not { isActive: true }) return true;
        return false;
    }

    private bool CanHit(TargetableBehaviour enemy)
    {
        foreach (var slot in squad.squadSlots)
            if (slot.unit != null && slot.unit.Get<RangeAttack>() is { Exists: true } attack
                && attack.ValidateTarget(squad.attackRange, Place, enemy)) return true;
        return false;
    }
}
