using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Ground;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Command;

/// <summary>
/// Makes a squad attack the enemy in its order until he dies or is out of sight. If it was the structure on a control point, the squad then goes on
/// to capture the point. Whoever can't be attacked yet is attacked later: a boss when he can be hit, and a marked goal when it is out of the fog.
/// </summary>
public sealed class StandaloneAttackMoveSquadScript : Component
{
    private readonly Accumulator checkVisionCooldown = new() { total = 0.25f };
    private SquadBehaviour squad = null!;
    private PlaceInFight? placeInFight; // this and the next begin again with each enemy
    private SelfDefense? defense;       // only against buildings that hurt nobody, because they can wait
    private SquadOrder? approach;       // until the squad has come near its enemy, even if he falls before that
    private Vector2 enemyPlace;         // where he was last

    private SquadOrder Order => squad.Order;

    /// <summary>If null, the squad chooses its own targets again.</summary>
    public void SetTarget(TargetableBehaviour? enemy)
    {
        var structure = enemy == null ? null : enemy.Get<CheckpointStructureScript>();
        Order.Next = structure == null ? null : structure.GetVozovaduSource();
        Order.Awaited = null;
        if (Order.Target != enemy) Order.HasPlaceInFight = false;
        Attack(enemy);
    }

    /// <summary>The squad continues what it is doing, and attacks this boss or goal as soon as it sees and can hit it.</summary>
    /// <param name="isToldWhy">True if the player already knows that it can't hit flyers.</param>
    public void Await(TargetableBehaviour enemy, bool isToldWhy) => (Order.Awaited, Order.HasRefused) = (enemy, isToldWhy);

    protected override void OnCreate() => squad = Get<SquadBehaviour>()!;

    protected override void OnEnable() => squad.EventSquadSwapCompleted.Add(HandOver); // forgotten when the squad ends

    protected override void OnPhysicsStep()
    {
        if (squad.isSwapping) return; // without its armor, it sees little
        if (Order.Awaited is { } awaited) TakeUp(awaited);
        if (Order.Target is { } enemy) GoOnAgainst(enemy);
        else if (Order.Next is CheckpointScript point) squad.GoOnTo(point);
        else if (Order == approach) EndApproach();
    }

    private void Attack(TargetableBehaviour? enemy)
    {
        Order.Target = enemy;
        if (enemy != null) (approach, enemyPlace) = (Order.Next == null ? Order : null, enemy.GetPosition()); // whoever captures a point goes near it
        placeInFight = new PlaceInFight(squad);
        Order.CanWait = enemy is { targetType: TargetType.Structure } && !Exists(enemy.GetInChildren<RangeAttack>());
        defense = Order.CanWait ? new SelfDefense(squad) : null;
        checkVisionCooldown.Deplete();
    }

    private void GoOnAgainst(TargetableBehaviour enemy)
    {
        if (!enemy.IsActiveAndEnabled) Replace(enemy);
        else if (!enemy.IsAlive() && Order.Next == null) EndApproach();
        else if (checkVisionCooldown.IsDue(Time.Delta) && !enemy.IsSeen) Lose();
        else
        {
            enemyPlace = enemy.GetPosition();
            defense?.Step();
            if (!Order.IsDefense) placeInFight?.Step(enemy);
        }
    }

    private void Lose()
    {
        Order.Next = null;
        Attack(null);
        approach = null; // it looks for him where he was
    }

    /// <summary>
    /// The enemy has fallen before the squad came into reach. It stops where it could have attacked him: on its way it can't shoot, and there may be more
    /// of them around him. Only those with blades go on, because they have to be near the next one.
    /// </summary>
    private void EndApproach()
    {
        if (Order != approach || Order.HasPlaceInFight || Order.Delay != null || squad.IsTeleporting) return;
        var here = squad.Transform.Position.ToVector2();
        if (!Utils.IsInRange(here, enemyPlace, ChasePriorityTargetSquadScript.PartOfRange * squad.attackRange.maxRange)) return;
        if (Colliders.LineCast(enemyPlace, here, out _)) return; // a barrier is between them
        if (squad.world is { Exists: true } world && world.IsDangerous(here)) return;
        approach = null;
        if (squad.squadSlots.Exists(static slot => slot.FindAttack() is { Damage.rangeType: RangeType.Melee })) return;
        var isOnItsWay = squad.squadSlots.Exists(static slot => slot.order is { Exists: true } walk && (walk.IsRunning() || walk.RallyPointRequested));
        if (isOnItsWay) StayNear(here);
        else squad.rallyPoint = here; // where whoever was stunned on the way follows
    }

    private void StayNear(Vector2 here) => squad.StepAside(RoomBesideSquads.FindForStanding(squad, place => Vector2.Distance(here, place)));

    /// <summary>A boss who lands or takes off has other parts there. In between, nobody can hit him, and the squad waits.</summary>
    private void Replace(TargetableBehaviour enemy)
    {
        if (!enemy.IsAlive() || !enemy.IsPartOfSeveral) Attack(null);
        else if (enemy.FindActivePart() is { } part) AttackOrAwait(part);
    }

    private void TakeUp(TargetableBehaviour awaited)
    {
        var isBoss = awaited.IsPartOfSeveral;
        var enemy = isBoss ? awaited.FindActivePart() : awaited;
        if (enemy == null || !awaited.IsAlive() || !enemy.IsSeen) return;
        if (!squad.CanReach(enemy))
        {
            Refuse(enemy);
            return;
        }
        SetTarget(enemy);
        if (isBoss && squad.IsMoving()) squad.GoAfter(enemy); // it would first walk to the end of its way
    }

    private void AttackOrAwait(TargetableBehaviour enemy)
    {
        var canReach = squad.CanReach(enemy);
        Order.HasPlaceInFight = false;
        Attack(canReach ? enemy : null);
        if (canReach) return;
        approach = null;
        Refuse(enemy);
        if (enemy.IsPartOfSeveral) Order.Awaited = enemy;
    }

    /// <summary>Once for each order is enough.</summary>
    private void Refuse(TargetableBehaviour enemy)
    {
        if (!Order.HasRefused && UniqueGameObjects.GetMainPlayer() is ArmyPlayerController army)
            army.ShowErrorFeedback(squad.Transform.Position.ToVector2(), HoveringScript.WhyNobodyCanHit(enemy));
        Order.HasRefused = true;
    }

    /// <summary>The squad's successor has the same order, unless the player has already sent it elsewhere, but different weapons.</summary>
    private static void HandOver(SquadBehaviour before, SquadBehaviour successor)
    {
        if (successor.Order != before.Order) return;
        var next = successor.Object.AddComponentIfNotExist<StandaloneAttackMoveSquadScript>();
        if (successor.Order.Target is { } enemy) next.AttackOrAwait(enemy);
        if (successor.Order.Target is { } target) successor.GoAfter(target); // the swap has ended its way
    }
}
