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
public sealed class StandaloneAttackMoveSquadScript : Component, Poolable, SquadFollowUp
{
    [NameOf("text")] private const string CantReachFlyer = "REFUSED_FLYER";

    private const float Nearby = 60; // from the center of a control point, which it captures from there

    private readonly Accumulator checkVisionCooldown = new() { total = 0.25f };
    private PoolableStructReference<TargetableBehaviour> target;
    private PoolableStructReference<TargetableBehaviour> prey; // whom swordsmen fight before they continue with a building
    private PoolableStructReference<TargetableBehaviour> awaited; // any part of the boss, or a goal in the fog
    private bool hasTarget;
    private CheckpointScript? point; // below the target
    private readonly Action<SquadBehaviour, SquadBehaviour> handOver;
    private SquadBehaviour squad = null!;
    private AttackersInReach attackers = null!;
    private PlaceInFight placeInFight = null!;
    private ChasePriorityTargetSquadScript? chasePriorityTargetSquad;
    private bool isHarmless, isDefending;
    private bool isAway; // the enemy is between the air and the ground, where nobody can hit him
    private bool hasRefused; // once is enough for each order

    public StandaloneAttackMoveSquadScript() => handOver = HandOver;

    /// <summary>If null, the squad chooses its own targets again.</summary>
    public void SetTarget(TargetableBehaviour? enemy)
    {
        squad.EventSquadSwapCompleted.Add(handOver); // forgotten when the squad ends
        var structure = enemy == null ? null : enemy.Get<CheckpointStructureScript>();
        point = structure == null ? null : structure.GetVozovaduSource();
        awaited.Reference = null;
        hasRefused = false;
        Attack(enemy);
    }

    /// <summary>The squad continues what it is doing, and attacks this boss or goal as soon as it sees and can hit it.</summary>
    /// <param name="isToldWhy">True if the player already knows that it can't hit flyers.</param>
    public void Await(TargetableBehaviour boss, bool isToldWhy)
    {
        hasRefused = isToldWhy;
        squad.EventSquadSwapCompleted.Add(handOver);
        awaited.Reference = boss;
    }

    public void Forget() => SetTarget(null);

    public void OnPooled()
    {
        target.Reference = prey.Reference = awaited.Reference = null;
        hasTarget = isAway = isHarmless = isDefending = false;
        point = null;
        if (chasePriorityTargetSquad != null) chasePriorityTargetSquad.SetForcedTarget(null);
    }

    protected override void OnCreate()
    {
        squad = Get<SquadBehaviour>()!;
        attackers = new AttackersInReach(squad);
        placeInFight = new PlaceInFight(squad);
        chasePriorityTargetSquad = GetInChildren<ChasePriorityTargetSquadScript>();
    }

    protected override void OnPhysicsStep()
    {
        if (squad.isSwapping) return; // without its armor, it sees little
        if (awaited.Reference is { } boss) TakeUp(boss);
        if (hasTarget) KeepTarget();
        else if (point != null) GoOnTo(point);
        if (isHarmless) DefendSquad();
        if (!isDefending && target.Reference is { } enemy) placeInFight.Take(enemy);
    }

    private void KeepTarget()
    {
        var enemy = target.Reference;
        if (enemy != null && enemy.IsAlive() && (isAway || !enemy.IsActiveAndEnabled) && enemy.IsPartOfSeveral) Follow(enemy.FindActivePart());
        else if (enemy == null || !enemy.IsActiveAndEnabled) Attack(null);
        else if (!checkVisionCooldown.IsDue(Time.Delta)) return;
        else if (!enemy.IsSeen) SetTarget(null);
        else if (chasePriorityTargetSquad is { Exists: true, CanChase: false } && !squad.IsMoving() && !IsInRange(enemy)) GoAfter(enemy);
        else if (enemy.targetType == TargetType.Structure && !isDefending) BringBeamsCloser(enemy);
    }

    /// <summary>Beams are shorter than the squad's range. Members that were pushed away from the building would otherwise only watch.</summary>
    private void BringBeamsCloser(TargetableBehaviour building)
    {
        foreach (var slot in squad.squadSlots)
        {
            if (slot.unit == null || slot.order is not ChangeRallyPointBehaviour { Exists: true, RallyPointRequested: false } walk) continue;
            if (!squad.IsIdle(slot) || slot.unit.Get<ActionGenericAttackScript>() is not { } beam || !beam.IsTooFarFrom(building)) continue;
            walk.stopCondition?.SetTarget(building); // he stops as soon as his beam reaches it
            walk.ChangeRallyPoint(building.GetPosition(), showFeedback: false);
        }
    }

    private bool IsInRange(TargetableBehaviour enemy) => enemy.CollidesRange(squad.Transform.Position.ToVector2(), squad.attackRange.maxRange);

    private void GoAfter(TargetableBehaviour enemy)
    {
        if (squad.Order.Delay == null) squad.MoveMembers(enemy.GetPosition()); // otherwise it would walk into what it waits for
        Aim(enemy); // they stop as soon as they can hit it
    }

    /// <summary>A boss who lands or takes off has other parts there. Squads that can't hit those say so, and wait for him to come back.</summary>
    private void Follow(TargetableBehaviour? part)
    {
        isAway = part == null;
        if (part == null) return;
        var canReach = squad.CanReach(part);
        Attack(canReach ? part : null);
        if (canReach) return;
        Refuse();
        Await(part, isToldWhy: true);
    }

    private void TakeUp(TargetableBehaviour boss)
    {
        var isGoal = !boss.IsPartOfSeveral;
        var part = !boss.IsAlive() ? null : isGoal ? boss : boss.FindActivePart();
        if (part == null || !part.IsSeen) return;
        if (isGoal) SetTarget(part);
        else if (!squad.CanReach(part)) Refuse();
        else
        {
            awaited.Reference = null;
            Attack(part);
            if (squad.IsMoving()) GoAfter(part); // it would first walk to the end of its way
        }
    }

    private void Refuse()
    {
        if (!hasRefused && UniqueGameObjects.GetMainPlayer() is ArmyPlayerController army)
            army.ShowErrorFeedback(squad.Transform.Position.ToVector2(), CantReachFlyer);
        hasRefused = true;
    }

    /// <summary>Passes the order to the squad's successor, unless the player has already sent that one elsewhere.</summary>
    private void HandOver(SquadBehaviour before, SquadBehaviour successor)
    {
        if (!hasTarget && point == null && awaited.Reference == null || successor.Order != before.Order) return;
        var next = successor.Object.AddComponentIfNotExist<StandaloneAttackMoveSquadScript>();
        var enemy = target.Reference;
        var canReach = enemy == null || successor.CanReach(enemy);
        next.SetTarget(canReach ? enemy : null);
        next.point = point;
        if (!canReach) next.Refuse();
        if (awaited.Reference is { } boss) next.Await(boss, hasRefused);
        else if (!canReach && enemy!.IsPartOfSeveral) next.Await(enemy, isToldWhy: true);
    }

    private void Attack(TargetableBehaviour? enemy)
    {
        target.Reference = enemy;
        hasTarget = enemy != null;
        isHarmless = enemy is { targetType: TargetType.Structure } && !Exists(enemy.GetInChildren<RangeAttack>());
        isDefending = false;
        attackers.Forget();
        placeInFight.Leave();
        checkVisionCooldown.Deplete();
        Aim(enemy);
    }

    private void Aim(TargetableBehaviour? enemy)
    {
        if (chasePriorityTargetSquad != null) chasePriorityTargetSquad.SetForcedTarget(enemy);
        var player = squad.targetable == null ? null : squad.targetable.GetPlayerController();
        foreach (var slot in squad.squadSlots)
        {
            if (slot.unit == null || slot.order is not ChangeRallyPointBehaviour order || order == null) continue;
            order.stopCondition?.SetTarget(enemy);
            var member = slot.unit.GetTargetable();
            if (player == null || member == null) continue;
            if (enemy != null) player.AddManualTargetMove(enemy, member);
            else player.RemoveManualTargetsMoveBySource(member);
        }
    }

    /// <summary>Whoever is on the way goes on; the squad defends itself where it stands, and then continues with the building.</summary>
    private void DefendSquad()
    {
        attackers.LookAround();
        var building = target.Reference;
        if (building != null && isDefending && attackers.Prey is { } next && next != prey.Reference)
        {
            prey.Reference = next;
            GoAfter(next);
        }
        if (building == null || isDefending == attackers.AreThere || !isDefending && squad.IsMoving()) return;
        isDefending = !isDefending;
        prey.Reference = isDefending ? attackers.Prey : null;
        Aim(isDefending ? null : building);
        if (!isDefending) return;
        foreach (var slot in squad.squadSlots)
            if (AttackersInReach.FindAttack(slot)?.GetAttackTarget() is { } aim && aim.GetTarget() == building) aim.LoseTarget();
        if (prey.Reference is { } attacker) GoAfter(attacker); // the building is still in reach of their blades
    }

    private void GoOnTo(CheckpointScript point)
    {
        var isFree = point.IsActiveAndEnabled && point.NotControlled;
        if (isFree && IsFighting()) return;
        this.point = null;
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
}
