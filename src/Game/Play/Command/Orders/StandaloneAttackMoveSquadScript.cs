using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Squads;
using Quellmarch.Structures;
using Quellmarch.Units;

namespace Quellmarch.Command;

/// <summary>
/// Makes a squad attack the enemy it was sent against until that enemy dies or is out of sight. If it was the structure on a control point,
/// the squad then goes on to capture the point, as soon as it has nobody left to shoot at.
/// </summary>
public sealed class StandaloneAttackMoveSquadScript : Component, Poolable, SquadOrder
{
    private const float Nearby = 60; // from the center of a control point, which it captures from there

    private readonly Accumulator checkVisionCooldown = new() { total = 0.25f };
    private PoolableStructReference<TargetableBehaviour> target;
    private bool hasTarget;
    private CheckpointScript? point; // below the target
    private Vector2 order;
    private readonly Action<SquadBehaviour, SquadBehaviour> handOver;
    private SquadBehaviour squad = null!;
    private ChasePriorityTargetSquadScript? chasePriorityTargetSquad;
    private bool isAway; // the enemy is between the air and the ground, where nobody can hit him

    public StandaloneAttackMoveSquadScript() => handOver = HandOver;

    /// <summary>If null, the squad chooses its own targets again.</summary>
    public void SetTarget(TargetableBehaviour? enemy)
    {
        order = squad.rallyPoint;
        squad.EventSquadSwapCompleted.Add(handOver); // forgotten when the squad ends
        var structure = enemy == null ? null : enemy.Get<CheckpointStructureScript>();
        point = structure == null ? null : structure.GetVozovaduSource();
        Attack(enemy);
    }

    public void Forget() => SetTarget(null);

    public void OnSpawned() { }

    public void OnPooled()
    {
        target.Reference = null;
        hasTarget = isAway = false;
        point = null;
        if (chasePriorityTargetSquad != null) chasePriorityTargetSquad.SetForcedTarget(null);
    }

    protected override void OnCreate()
    {
        squad = Get<SquadBehaviour>()!;
        chasePriorityTargetSquad = GetInChildren<ChasePriorityTargetSquadScript>();
    }

    protected override void OnPhysicsStep()
    {
        if (squad.isSwapping) return; // without its armor, it sees little
        if (squad.holdsPosition && (hasTarget || point != null)) SetTarget(null);
        if (hasTarget) KeepTarget();
        else if (point != null) GoOnTo(point);
    }

    private void KeepTarget()
    {
        var enemy = target.Reference;
        if (enemy != null && enemy.IsAlive() && (isAway || !enemy.IsActiveAndEnabled) && enemy.IsPartOfSeveral) Follow(enemy.FindActivePart());
        else if (enemy == null || !enemy.IsActiveAndEnabled) Attack(null);
        else if (checkVisionCooldown.IsDue(Time.Delta) && enemy.Visible != null && !enemy.Visible.IsVisible()) SetTarget(null);
    }

    /// <summary>A boss who lands or takes off has other parts there. Squads that can't hit those let him go.</summary>
    private void Follow(TargetableBehaviour? part)
    {
        isAway = part == null;
        if (part != null) Attack(squad.CanReach(part) ? part : null);
    }

    /// <summary>Passes the order to the squad's successor, unless the player has already sent that one elsewhere.</summary>
    private void HandOver(SquadBehaviour before, SquadBehaviour successor)
    {
        if (!hasTarget && point == null || successor.rallyPoint != before.rallyPoint || successor.holdsPosition) return;
        var next = successor.Object.AddComponentIfNotExist<StandaloneAttackMoveSquadScript>();
        next.SetTarget(target.Reference is { } enemy && successor.CanReach(enemy) ? enemy : null);
        next.point = point;
    }

    private void Attack(TargetableBehaviour? enemy)
    {
        target.Reference = enemy;
        hasTarget = enemy != null;
        checkVisionCooldown.Deplete();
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

    private void GoOnTo(CheckpointScript point)
    {
        var isFree = point.IsActiveAndEnabled && point.NotControlled;
        if (isFree && squad.rallyPoint == order && IsFighting()) return;
        this.point = null;
        if (!isFree || squad.rallyPoint != order) return; // somebody else was faster, or the squad has something else to do
        var center = point.Transform.Position.ToVector2();
        var way = order - center;
        var wasSelected = squad.isSelected;
        var place = center + way * Math.Min(1, Nearby / Math.Max(1, way.Length()));
        squad.ChangeSquadPosition(RoomBesideSquads.Find(squad, UnitMovementControllerTouchBehaviour.AdjustPositionToWorld(squad, place)), showFeedback: true);
        if (wasSelected) squad.SelectSquad();
    }

    private bool IsFighting()
    {
        foreach (var slot in squad.squadSlots)
        {
            var attack = slot.unit == null || !slot.unit.ActiveInScene ? null : slot.unit.GetInChildren<RangeAttack>();
            if (Exists(attack) && attack.GetAttackTarget().GetTarget() is { } enemy && enemy.IsAlive()) return true;
        }
        return false;
    }
}
