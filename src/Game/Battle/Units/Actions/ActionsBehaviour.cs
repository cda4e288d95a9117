namespace Quellmarch.Units;

/// <summary>
/// Decides in each physics step which of a unit's actions runs. While the running action continues, others only get their turn if
/// it allows that. A more important action can interrupt it from its passive step with <see cref="StopRunningAction(ActionBehaviour?)"/>.
/// </summary>
/// <remarks>Actions can stop each other and reload the list during their own calls.</remarks>
public class ActionsBehaviour : Component, Actions, Poolable
{
    private readonly List<ActionBehaviour> actions = []; // the most important first
    private readonly List<ActionBehaviour> passive = []; // the actions with a passive step
    private ActionBehaviour? runningAction;
    private bool runningActionCompleted; // in this step

    public ActionBehaviour? RunningAction => runningAction;

    /// <summary>Creates the list of this object's actions again. Actions that are disabled now are left out until the next reload.</summary>
    public virtual void ReloadActions()
    {
        actions.Clear();
        foreach (var component in Object.Components)
            if (component is ActionBehaviour { Enabled: true } action && DecidesAbout(action)) Insert(action);
        passive.Clear();
        foreach (var action in actions)
            if (PassiveActions.Contains(action)) passive.Add(action);
    }

    public bool HasActionRunning() => runningAction != null;

    public bool IsActionRunning(ActionBehaviour action) => runningAction != null && runningAction == action;

    public bool CanStopRunningAction(ActionBehaviour? sender) =>
        runningAction == null || runningActionCompleted || sender == null || sender == runningAction
        || sender.GetPriority() < runningAction.GetPriority();

    public virtual bool StopRunningAction(ActionBehaviour? sender)
    {
        if (!CanStopRunningAction(sender)) return false;
        StopRunningAction();
        return true;
    }

    public void StopRunningAction()
    {
        if (runningAction == null) return;
        var stopped = runningAction;
        stopped.OnStopRunning();
        // Stopping the action may already have started the next one.
        if (runningAction == stopped) runningAction = null;
    }

    public virtual void OnSpawned() { }

    public virtual void OnPooled()
    {
        StopRunningAction();
        for (var i = 0; i < actions.Count; i++) actions[i].Reset();
    }

    protected virtual bool DecidesAbout(ActionBehaviour action) => action.arbiter == null;

    protected override void OnCreate() => ReloadActions();

    protected override void OnDestroy()
    {
        foreach (var action in actions) action.SetActions(null);
        actions.Clear();
        passive.Clear();
    }

    protected override void OnPhysicsStep()
    {
        runningActionCompleted = false;
        for (var i = 0; i < passive.Count && IsActiveAndEnabled; i++)
            if (passive[i].Enabled) passive[i].RunPassive();
        if (!ContinueRunningAction(out var keepsRunning)) return;
        if (!TryActions(keepsRunning)) return;
        if (!keepsRunning) StopRunningAction();
    }

    /// <summary>Returns false if the running action continues and no other one gets a turn.</summary>
    private bool ContinueRunningAction(out bool keepsRunning)
    {
        keepsRunning = false;
        if (runningAction == null) return true;
        var action = runningAction;
        var allowsOthers = action.ShouldContinueActionsExecution();
        keepsRunning = action.Enabled && action.Run();
        if (keepsRunning && !allowsOthers) return false;
        runningActionCompleted = !keepsRunning;
        return true;
    }

    /// <summary>Tries the actions until one takes over, and returns false if one did.</summary>
    private bool TryActions(bool keepsRunning)
    {
        var nobodyStarted = true;
        // An action can remove the whole unit from the battle.
        for (var i = 0; i < actions.Count && IsActiveAndEnabled; i++)
        {
            var action = actions[i];
            if (!action.Enabled) continue;
            if (action == runningAction)
            {
                if (keepsRunning) break;
                continue;
            }
            if (!action.Run()) continue;
            StopRunningAction();
            runningAction = action;
            nobodyStarted = false;
            if (action.ShouldContinueActionsExecution()) continue;
            runningActionCompleted = false;
            return false;
        }
        return nobodyStarted;
    }

    private void Insert(ActionBehaviour action)
    {
        var priority = action.GetPriority();
        var place = actions.Count;
        while (place > 0 && actions[place - 1].GetPriority() > priority) place--;
        actions.Insert(place, action);
        action.SetActions(this);
    }
}
