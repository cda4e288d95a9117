using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Units;

/// <summary>
/// Decides in each physics step which one of a unit's actions runs. While the running one goes on, others get their turn only
/// if it allows that; a more important one interrupts from its passive step, by <see cref="StopRunningAction(ActionBehaviour?)"/>.
/// </summary>
/// <remarks>Actions may stop each other, and have the list reloaded, from within their own calls.</remarks>
public class ActionsBehaviour : Component, Actions, Poolable
{
    private readonly List<ActionBehaviour> actions = []; // the most important first
    private readonly List<ActionBehaviour> passive = []; // those of them that have a passive step
    private ActionBehaviour? runningAction;
    private bool runningActionCompleted;                 // in this step

    public ActionBehaviour? RunningAction => runningAction;

    /// <summary>Lists the actions of this object anew. One that is disabled now stays out until the next reload.</summary>
    public virtual void ReloadActions()
    {
        actions.Clear();
        foreach (var component in Object.Components)
            if (component is ActionBehaviour { Enabled: true } action && DecidesAbout(action)) Insert(action);
        passive.Clear();
        foreach (var action in actions)
            if (PassiveActions.Contains(action)) passive.Add(action);
    }

    public virtual bool HasActionRunning() => runningAction != null;

    public virtual bool IsActionRunning(ActionBehaviour action) => runningAction != null && runningAction == action;

    public virtual bool CanStopRunningAction(ActionBehaviour? sender) =>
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
        // It may have had its successor started.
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

    /// <summary>False when the running action goes on and lets nobody else have a turn.</summary>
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

    /// <summary>Gives the actions their turns until one takes over; false when one did.</summary>
    private bool TryActions(bool keepsRunning)
    {
        var nobodyStarted = true;
        // An action may send the whole unit away.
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
