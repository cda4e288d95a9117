using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Squads;
using Quellmarch.Structures;
using Quellmarch.Units;

namespace Quellmarch.Command;

/// <summary>
/// Makes a squad attack the enemy it was sent against until that enemy dies or is out of sight. If it was the structure on a control point,
/// the squad then goes on to capture the point, as soon as it has nobody left to shoot at. A building that hurts nobody can wait: while somebody
/// within reach attacks the player's squads, they defend themselves. A boss who flies or is safe for a while can be out of the squad's reach: it
/// then attacks him as soon as it can hit him, unless it was sent elsewhere. The same goes for a marked goal that is still in the fog.
/// </summary>
public sealed class StandaloneAttackMoveSquadScript : Component
{
    [NameOf("text")] private const string CantReachFlyer = "REFUSED_FLYER";

    private const float Nearby = 60; // from the center of a control point, which it captures from there

    private readonly Accumulator checkVisionCooldown = new() { total = 0.25f };
    private readonly Action<SquadBehaviour, SquadBehaviour> handOver = HandOver;
    private SquadBehaviour squad = null!;
    private AttackersInReach attackers = null!;
    private PlaceInFight placeInFight = null!;

    private SquadOrder Order => squad.Order;

    /// <summary>If null, the squad chooses its own targets again.</summary>
    public void SetTarget(TargetableBehaviour? enemy)
    {
        var structure = enemy == null ? null : enemy.Get<CheckpointStructureScript>();
        Order.Next = structure == null ? null : structure.GetVozovaduSource();
        Order.Awaited = null;
        Order.HasRefused = false;
        Attack(enemy);
    }

    /// <summary>The squad continues what it is doing, and attacks this boss or goal as soon as it sees and can hit it.</summary>
    /// <param name="isToldWhy">True if the player already knows that it can't hit flyers.</param>
    public void Await(TargetableBehaviour boss, bool isToldWhy)
    {
        squad.EventSquadSwapCompleted.Add(handOver);
        Order.Awaited = boss;
        Order.HasRefused = isToldWhy;
    }

    protected override void OnCreate()
    {
        squad = Get<SquadBehaviour>()!;
        attackers = new AttackersInReach(squad);
        placeInFight = new PlaceInFight(squad);
    }

    protected override void OnPhysicsStep()
    {
        if (squad.isSwapping) return; // without its armor, it sees little
        if (Order.Awaited is { } awaited) TakeUp(awaited);
        if (Order.Target is { } enemy) KeepTarget(enemy);
        else if (Order.Next is CheckpointScript point) GoOnTo(point);
        if (Order.Target is { targetType: TargetType.Structure } building && !Exists(building.GetInChildren<RangeAttack>())) DefendSquad(building);
        if (!Order.IsDefense && Order.Target is { } target) placeInFight.Take(target);
    }

    private void Attack(TargetableBehaviour? enemy)
    {
        squad.EventSquadSwapCompleted.Add(handOver); // forgotten when the squad ends
        Order.Target = enemy;
        attackers.Forget();
        placeInFight.Leave();
        checkVisionCooldown.Deplete();
        StopInReach();
    }

    private void AttackOrRefuse(TargetableBehaviour enemy)
    {
        var canReach = squad.CanReach(enemy);
        Attack(canReach ? enemy : null);
        if (canReach) return;
        Refuse();
        if (enemy.IsPartOfSeveral) Order.Awaited = enemy;
    }

    private void Refuse()
    {
        if (!Order.HasRefused && UniqueGameObjects.GetMainPlayer() is ArmyPlayerController army)
            army.ShowErrorFeedback(squad.Transform.Position.ToVector2(), CantReachFlyer);
        Order.HasRefused = true;
    }

    private void TakeUp(TargetableBehaviour awaited)
    {
        var isGoal = !awaited.IsPartOfSeveral;
        var part = !awaited.IsAlive() ? null : isGoal ? awaited : awaited.FindActivePart();
        if (part == null || !part.IsSeen) return;
        if (isGoal) SetTarget(part);
        else if (!squad.CanReach(part)) Refuse();
        else
        {
            Order.Awaited = null;
            Attack(part);
            if (squad.IsMoving()) GoAfter(part); // it would first walk to the end of its way
        }
    }

    private void KeepTarget(TargetableBehaviour enemy)
    {
        if (!enemy.IsActiveAndEnabled) Replace(enemy);
        else if (!checkVisionCooldown.IsDue(Time.Delta)) return;
        else if (!enemy.IsSeen) SetTarget(null);
        else if (Order.IsDefense) return;
        else if (squad.Get<ChasePriorityTargetSquadScript>() is { CanChase: false } && !squad.IsMoving() && !IsInRange(enemy)) GoAfter(enemy);
        else if (enemy.targetType == TargetType.Structure) BringBeamsCloser(enemy);
    }

    /// <summary>A boss who lands or takes off has other parts there. In between, nobody can hit him, and the squad waits.</summary>
    private void Replace(TargetableBehaviour enemy)
    {
        if (!enemy.IsAlive() || !enemy.IsPartOfSeveral) Attack(null);
        else if (enemy.FindActivePart() is { } part) AttackOrRefuse(part);
        else checkVisionCooldown.Deplete();
    }

    /// <summary>Beams are shorter than the squad's range. Members that were pushed away from the building would otherwise only watch.</summary>
    private void BringBeamsCloser(TargetableBehaviour building)
    {
        foreach (var slot in squad.squadSlots)
        {
            if (slot.unit == null || slot.order is not { Exists: true, RallyPointRequested: false } walk) continue;
            if (!squad.IsIdle(slot) || slot.unit.Get<ActionGenericAttackScript>() is not { } beam || !beam.IsTooFarFrom(building)) continue;
            slot.stopsInReach = true;
            walk.ChangeRallyPoint(building.GetPosition(), showFeedback: false);
        }
    }

    private bool IsInRange(TargetableBehaviour enemy) => enemy.CollidesRange(squad.Transform.Position.ToVector2(), squad.attackRange.maxRange);

    private void GoAfter(TargetableBehaviour enemy)
    {
        if (Order.Delay == null) squad.MoveMembers(enemy.GetPosition()); // otherwise it would walk into what it waits for
        StopInReach();
    }

    private void StopInReach()
    {
        foreach (var slot in squad.squadSlots) slot.stopsInReach = true;
    }

    /// <summary>Whoever is on the way goes on; the squad defends itself where it stands, and then continues with the building.</summary>
    private void DefendSquad(TargetableBehaviour building)
    {
        attackers.LookAround();
        if (!attackers.AreThere)
        {
            if (!Order.IsDefense) return;
            Order.Target = building;
            StopInReach();
            return;
        }
        if (Order.IsDefense ? attackers.Prey == Order.Enemy : squad.IsMoving()) return;
        if (!Order.IsDefense)
        {
            foreach (var slot in squad.squadSlots)
                if (AttackersInReach.FindAttack(slot)?.GetAttackTarget() is { } aim && aim.GetTarget() == building) aim.LoseTarget();
        }
        Order.Defend(attackers.Prey);
        if (attackers.Prey is { } attacker) GoAfter(attacker); // the building is still in reach of their blades
    }

    private void GoOnTo(CheckpointScript point)
    {
        var isFree = point.IsActiveAndEnabled && point.NotControlled;
        if (isFree && IsFighting()) return;
        Order.Next = null;
        if (!isFree) return; // somebody else was faster
        var center = point.Transform.Position.ToVector2();
        var way = squad.rallyPoint - center;
        var place = center + way * Math.Min(1, Nearby / Math.Max(1, way.Length()));
        squad.GoTo(RoomBesideSquads.Find(squad, UnitMovementControllerTouchBehaviour.AdjustPositionToWorld(squad, place)), showFeedback: true);
    }

    private bool IsFighting()
    {
        foreach (var slot in squad.squadSlots)
            if (AttackersInReach.FindAttack(slot)?.GetAttackTarget().GetTarget() is { } enemy && enemy.IsAlive()) return true;
        return false;
    }

    /// <summary>The squad's successor has the same order, unless the player has already sent it elsewhere, but different weapons.</summary>
    private static void HandOver(SquadBehaviour before, SquadBehaviour successor)
    {
        if (successor.Order != before.Order) return;
        var next = successor.Object.AddComponentIfNotExist<StandaloneAttackMoveSquadScript>();
        if (successor.Order.Target is { } enemy) next.AttackOrRefuse(enemy);
        else successor.EventSquadSwapCompleted.Add(next.handOver);
    }
}
