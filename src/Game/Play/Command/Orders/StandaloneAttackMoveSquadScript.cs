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
public sealed class StandaloneAttackMoveSquadScript : Component, Poolable
{
    /// <summary>How far from the center of a control point a squad can stand, so that squads sent together don't stand in each other.</summary>
    private const float Beside = 60;

    private readonly Accumulator checkVisionCooldown = new() { total = 0.25f };
    private PoolableStructReference<TargetableBehaviour> target;
    private bool hasTarget;
    private CheckpointScript? point; // below the target
    private Vector2 order;
    private readonly Action<SquadBehaviour, SquadBehaviour> handOver;
    private SquadBehaviour squad = null!;
    private ChasePriorityTargetSquadScript? chasePriorityTargetSquad;

    public StandaloneAttackMoveSquadScript() => handOver = (_, successor) =>
    {
        if (target.Reference is { } enemy) successor.Object.AddComponentIfNotExist<StandaloneAttackMoveSquadScript>().SetTarget(enemy);
    };

    /// <summary>If null, the squad chooses its own targets again.</summary>
    public void SetTarget(TargetableBehaviour? enemy)
    {
        order = squad.rallyPoint;
        squad.EventSquadSwapCompleted.Add(handOver); // forgotten when the squad ends
        var structure = enemy == null ? null : enemy.Get<CheckpointStructureScript>();
        point = structure == null ? null : structure.GetVozovaduSource();
        Attack(enemy);
    }

    public void OnSpawned() { }

    public void OnPooled()
    {
        target.Reference = null;
        hasTarget = false;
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
        if (squad.holdsPosition && (hasTarget || point != null)) SetTarget(null);
        if (hasTarget) KeepTarget();
        else if (point != null) GoOnTo(point);
    }

    private void KeepTarget()
    {
        var enemy = target.Reference;
        if (enemy == null || !enemy.IsActiveAndEnabled) Attack(null);
        else if (checkVisionCooldown.CallOnFull(Time.Delta, static () => { }) && enemy.Visible != null && !enemy.Visible.IsVisible()) SetTarget(null);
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
        squad.ChangeSquadPosition(center + way * Math.Min(1, Beside / Math.Max(1, way.Length())), showFeedback: true);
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
