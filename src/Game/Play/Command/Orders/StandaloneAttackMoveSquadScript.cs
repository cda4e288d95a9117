using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Command;

/// <summary>Makes a squad attack the enemy it was sent against until that enemy dies or is out of sight.</summary>
public sealed class StandaloneAttackMoveSquadScript : Component, Poolable
{
    private readonly Accumulator checkVisionCooldown = new() { total = 0.25f };
    private PoolableStructReference<TargetableBehaviour> target;
    private bool hasTarget;
    private SquadBehaviour squad = null!;
    private ChasePriorityTargetSquadScript? chasePriorityTargetSquad;

    /// <summary>If null, the squad chooses its own targets again.</summary>
    public void SetTarget(TargetableBehaviour? enemy)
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

    public void OnSpawned() { }

    public void OnPooled()
    {
        target.Reference = null;
        hasTarget = false;
        if (chasePriorityTargetSquad != null) chasePriorityTargetSquad.SetForcedTarget(null);
    }

    protected override void OnCreate()
    {
        squad = Get<SquadBehaviour>()!;
        chasePriorityTargetSquad = GetInChildren<ChasePriorityTargetSquadScript>();
    }

    protected override void OnPhysicsStep()
    {
        if (!hasTarget) return;
        var enemy = target.Reference;
        if (enemy == null || !enemy.IsActiveAndEnabled) SetTarget(null);
        else if (checkVisionCooldown.CallOnFull(Time.Delta, static () => { }) && enemy.Visible != null && !enemy.Visible.IsVisible()) SetTarget(null);
    }
}
