namespace Quellmarch.Battlefield;

// The targets that the player wants to attack: marked by hand, or assigned to a unit as the goal of its movement.
public partial class PlayerControllerBase
{
    private readonly List<TargetableBehaviour> manualTargets = [];

    /// <summary>The live list of targets marked by hand, in order.</summary>
    public List<TargetableBehaviour> GetManualTargets() => manualTargets;

    public bool IsManualTarget(TargetableBehaviour target) => target.IsManualTarget(playerFlags);

    public void ClearManualTargets()
    {
        foreach (var target in manualTargets)
            if (target != null) target.SetManualTargetedBy(false, playerFlags);
        manualTargets.Clear();
    }

    /// <summary>Marks only this target, or removes its mark. Returns whether it is marked now.</summary>
    public bool ToggleManualTarget(TargetableBehaviour target)
    {
        var wasTarget = IsManualTarget(target);
        ClearManualTargets();
        if (!wasTarget) AddManualTarget(target);
        return !wasTarget;
    }

    /// <summary>Marks only these targets, or removes all marks if one of them is already marked. Returns whether they are marked now.</summary>
    public bool ToggleManualTargets(List<TargetableBehaviour> targets)
    {
        var wereTargets = targets.Exists(IsManualTarget);
        ClearManualTargets();
        if (!wereTargets) targets.ForEach(AddManualTarget);
        return !wereTargets;
    }

    /// <summary>Which units were sent against whom. A new list, in which a squad has an entry for each member.</summary>
    public List<ManualTargetMove> GetManualTargetsMove()
    {
        var moves = new List<ManualTargetMove>();
        if (world == null) return moves;
        foreach (var unit in world.GetPlayerUnits(playerName))
            if (unit.ManualTargetMove is { Exists: true } enemy) moves.Add(new ManualTargetMove(enemy, unit));
        return moves;
    }

    /// <summary>Replaces the previous target of the source and its squad.</summary>
    public void AddManualTargetMove(TargetableBehaviour target, TargetableBehaviour source) => source.ManualTargetMove = target;

    public void RemoveManualTargetsMoveBySource(TargetableBehaviour source) => source.ManualTargetMove = null;

    public void RemoveManualTargetsMoveByTarget(TargetableBehaviour target)
    {
        foreach (var move in GetManualTargetsMove())
            if (move.target == target) RemoveManualTargetsMoveBySource(move.source);
    }

    private void AddManualTarget(TargetableBehaviour target)
    {
        manualTargets.Add(target);
        target.SetManualTargetedBy(true, playerFlags);
    }

    /// <summary>Whoever can't be a target for a while has lost his mark, for example a turret that sinks into the floor.</summary>
    private void ForgetLostMarks()
    {
        for (var i = manualTargets.Count - 1; i >= 0; i--)
            if (manualTargets[i] == null || !IsManualTarget(manualTargets[i])) manualTargets.RemoveAt(i);
    }

    private void HandleTargetableRemoved(TargetableBehaviour unit)
    {
        var comesBack = unit.IsAlive() && unit.IsPartOfSeveral; // a boss who lands or takes off stays marked
        if (IsManualTarget(unit) && !comesBack) ToggleManualTarget(unit);
    }
}
