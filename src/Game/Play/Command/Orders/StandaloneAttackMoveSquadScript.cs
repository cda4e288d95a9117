using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Command;

/// <summary>
/// Makes a squad attack the enemy in its order until that enemy dies or is out of sight. If it was the structure on a control point, the squad
/// then goes on to capture the point. A building that hurts nobody can wait: while somebody within reach attacks the player's squads, they defend
/// themselves. A boss who flies or is safe for a while can be out of the squad's reach: it then attacks him as soon as it can hit him. The same
/// goes for a marked goal that is still in the fog.
/// </summary>
public sealed class StandaloneAttackMoveSquadScript : Component
{
    [NameOf("text")] private const string CantReachFlyer = "REFUSED_FLYER";

    private readonly Accumulator checkVisionCooldown = new() { total = 0.25f };
    private SquadBehaviour squad = null!;
    private AttackersInReach attackers = null!;
    private PlaceInFight placeInFight = null!;

    private SquadOrder Order => squad.Order;

    /// <summary>If null, the squad chooses its own targets again.</summary>
    public void SetTarget(TargetableBehaviour? enemy)
    {
        var structure = enemy == null ? null : enemy.Get<CheckpointStructureScript>();
        Order.Next = structure == null ? null : structure.GetVozovaduSource();
        (Order.Awaited, Order.HasRefused) = (null, false);
        Attack(enemy);
    }

    /// <summary>The squad continues what it is doing, and attacks this boss or goal as soon as it sees and can hit it.</summary>
    /// <param name="isToldWhy">True if the player already knows that it can't hit flyers.</param>
    public void Await(TargetableBehaviour boss, bool isToldWhy) => (Order.Awaited, Order.HasRefused) = (boss, isToldWhy);

    protected override void OnCreate()
    {
        squad = Get<SquadBehaviour>()!;
        attackers = new AttackersInReach(squad);
        placeInFight = new PlaceInFight(squad);
    }

    protected override void OnEnable() => squad.EventSquadSwapCompleted.Add(HandOver); // forgotten when the squad ends

    protected override void OnPhysicsStep()
    {
        if (squad.isSwapping) return; // without its armor, it sees little
        if (Order.Awaited is { } awaited) TakeUp(awaited);
        if (Order.Target is { } enemy) Keep(enemy);
        else if (Order.Next is CheckpointScript point) squad.GoOnTo(point);
        if (Order.Target is not { } target) return;
        if (target.targetType == TargetType.Structure && !Exists(target.GetInChildren<RangeAttack>())) DefendSquad(target);
        if (!Order.IsDefense) placeInFight.Take(target);
    }

    private void Keep(TargetableBehaviour enemy)
    {
        if (!enemy.IsActiveAndEnabled) Replace(enemy);
        else if (!checkVisionCooldown.IsDue(Time.Delta)) return;
        else if (!enemy.IsSeen) SetTarget(null);
        else if (!Order.IsDefense) placeInFight.ComeCloser(enemy);
    }

    private void Attack(TargetableBehaviour? enemy)
    {
        squad.Attack(enemy);
        attackers.Forget();
        placeInFight.Leave();
        checkVisionCooldown.Deplete();
    }

    /// <summary>Whoever is on the way goes on; the squad defends itself where it stands, and then continues with the building.</summary>
    private void DefendSquad(TargetableBehaviour building)
    {
        attackers.LookAround();
        if (!attackers.AreThere)
        {
            if (Order.IsDefense) squad.Attack(building);
        }
        else if (Order.IsDefense ? attackers.Prey != Order.Enemy : !squad.IsMoving()) squad.Defend(attackers.Prey);
    }

    /// <summary>A boss who lands or takes off has other parts there. In between, nobody can hit him, and the squad waits.</summary>
    private void Replace(TargetableBehaviour enemy)
    {
        if (!enemy.IsAlive() || !enemy.IsPartOfSeveral) Attack(null);
        else if (enemy.FindActivePart() is { } part) AttackOrAwait(part);
        else checkVisionCooldown.Deplete();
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
            if (squad.IsMoving()) squad.GoAfter(part); // it would first walk to the end of its way
        }
    }

    private void AttackOrAwait(TargetableBehaviour enemy)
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

    /// <summary>The squad's successor has the same order, unless the player has already sent it elsewhere, but different weapons.</summary>
    private static void HandOver(SquadBehaviour before, SquadBehaviour successor)
    {
        if (successor.Order != before.Order) return;
        var next = successor.Object.AddComponentIfNotExist<StandaloneAttackMoveSquadScript>();
        if (successor.Order.Target is { } enemy) next.AttackOrAwait(enemy);
    }
}
