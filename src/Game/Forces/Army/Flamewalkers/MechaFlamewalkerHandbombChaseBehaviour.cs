using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Army;

/// <summary>Follows an enemy until it can explode next to it. If the enemy is gone, it explodes at the enemy's last position.</summary>
public sealed class MechaFlamewalkerHandbombChaseBehaviour : ChaseTargetActionScript
{
    private Vector2 targetPosition, besideTarget;

    private bool IsReady => GetRange().maxRange > 0 && Exists(rangeAttack) && health != null && Exists(movement);

    public void SetTarget(TargetableBehaviour? target, Vector2 position)
    {
        attackTarget.SetTarget(target);
        targetPosition = position;
        ChoosePlaceBesideTarget();
    }

    public override void RunPassive()
    {
        if (!IsReady) return;
        FindChaseTargetCooldown.Increase(Time.Delta);
        var target = attackTarget.GetTarget();
        if (FindChaseTargetCooldown.IsFull() && (target == null || !target.IsAlive()))
        {
            FindChaseTargetCooldown.Reset();
            attackTarget.SetTarget(target = rangeAttack!.FindBestTarget(GetRange(), GetRangeCenter()));
            ChoosePlaceBesideTarget();
        }
        if (target != null) targetPosition = target.GetPosition();
        if (isActive || !Exists(actions) || !actions.StopRunningAction(this)) return;
        isActive = true;
        updateMovementDestinationCooldown.Fill();
    }

    public override bool Run()
    {
        if (!IsReady || !isActive) return false;
        if (!rangeAttack!.GetAttackTarget().HasTarget() && Approach()) return true;
        StopRunning();
        return false;
    }

    /// <summary>Returns false on arrival.</summary>
    private bool Approach()
    {
        if (updateMovementDestinationCooldown.IsDue(Time.Delta)) movement!.SetDestination(targetPosition + besideTarget);
        var target = attackTarget.GetTarget();
        var isBeside = target != null && target.CollidesRange(Transform.Position.ToVector2(), GetApproachRange());
        if (!isBeside && movement!.Move()) return true;
        if (target != null) rangeAttack!.GetAttackTarget().SetTarget(target);
        else EndHere();
        return false;
    }

    private void EndHere()
    {
        if (rangeAttack is MechaFlamewalkerHandbombRangeAttackBehaviour bomb) bomb.SpawnExplosion();
        PoolManager.ReturnToPoolOrDestroy(Object);
    }

    private void ChoosePlaceBesideTarget() =>
        besideTarget = attackTarget.HasTarget() && Exists(rangeAttack) ? GetDestinationOffset(attackTarget.GetTarget(), rangeAttack) : Vector2.Zero;
}
