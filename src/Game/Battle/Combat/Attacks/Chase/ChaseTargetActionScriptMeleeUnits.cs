namespace Quellmarch.Combat;

/// <summary>
/// For members of a squad with melee attacks. They search around the squad's destination, and return to the formation after being
/// idle for a while.
/// </summary>
public class ChaseTargetActionScriptMeleeUnits : ChaseTargetActionScript
{
    private readonly Accumulator recoverFormationTime = new() { total = 3 };
    private bool recoveringFormation;

    public bool IsRecoveringFormation => recoveringFormation;

    public override Vector2 GetRangeCenter()
    {
        var squad = Squad;
        return squad != null ? squad.rallyPoint : base.GetRangeCenter();
    }

    /// <summary>Returns false if the unit can't go there.</summary>
    public bool SetFormationPosition() => Exists(movement) && Exists(squadMember) && movement.SetDestination(squadMember.GetFormationPosition());

    public override void RunPassive()
    {
        base.RunPassive();
        recoverFormationTime.Increase(Time.Delta);
        if (Exists(actions) && actions.HasActionRunning()) recoverFormationTime.Deplete();
    }

    public override bool Run()
    {
        if (base.Run()) return true;
        if (recoveringFormation)
        {
            if (Exists(movement) && movement.Move()) return true;
            StopRunning();
            return false;
        }
        if (!recoverFormationTime.IsFull() || attackTarget.HasTarget() || Squad == null || squadMember!.IsInFormation()) return false;
        return recoveringFormation = SetFormationPosition();
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        recoveringFormation = false;
    }
}
