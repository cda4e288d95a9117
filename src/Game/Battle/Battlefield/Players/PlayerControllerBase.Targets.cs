namespace Quellmarch.Battlefield;

// The targets that the player wants to attack: marked by hand, or assigned to a unit as the goal of its movement.
public partial class PlayerControllerBase
{
    private readonly List<TargetableBehaviour> manualTargets = [];
    private readonly List<ManualTargetMove> manualTargetsMove = [];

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

    /// <summary>The live list of orders to attack while moving.</summary>
    public List<ManualTargetMove> GetManualTargetsMove() => manualTargetsMove;

    /// <summary>Replaces the previous order of the source.</summary>
    public void AddManualTargetMove(TargetableBehaviour target, TargetableBehaviour source)
    {
        RemoveManualTargetsMoveBySource(source);
        manualTargetsMove.Add(new ManualTargetMove(target, source));
        source.ManualTargetMove = target;
    }

    public void RemoveManualTargetsMoveBySource(TargetableBehaviour source) => RemoveManualTargetsMove(source, isSource: true);

    public void RemoveManualTargetsMoveByTarget(TargetableBehaviour target) => RemoveManualTargetsMove(target, isSource: false);

    private void AddManualTarget(TargetableBehaviour target)
    {
        manualTargets.Add(target);
        target.SetManualTargetedBy(true, playerFlags);
    }

    private void RemoveManualTargetsMove(TargetableBehaviour unit, bool isSource)
    {
        for (var i = manualTargetsMove.Count - 1; i >= 0; i--)
        {
            var order = manualTargetsMove[i];
            if ((isSource ? order.source : order.target) != unit) continue;
            order.source.ManualTargetMove = null;
            manualTargetsMove.RemoveAt(i);
        }
    }

    private void HandleTargetableRemoved(TargetableBehaviour unit)
    {
        var comesBack = unit.IsAlive() && unit.IsPartOfSeveral; // a boss who lands or takes off stays marked
        if (IsManualTarget(unit) && !comesBack) ToggleManualTarget(unit);
        RemoveManualTargetsMoveByTarget(unit);
        RemoveManualTargetsMoveBySource(unit);
    }
}
