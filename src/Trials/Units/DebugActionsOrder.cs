using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Records a unit's latest actions and the number of steps for each. For developers.</summary>
public sealed class DebugActionsOrder : Component
{
    private const int MAX_ACTIONS_LOG = 20;

    private readonly List<ActionLog> actionsHistory = [];
    private ActionsBehaviour? actions;
    private ActionBehaviour? lastRunningAction;

    /// <summary>The newest first.</summary>
    public IReadOnlyList<ActionLog> ActionsHistory => actionsHistory;

    protected override void OnCreate()
    {
        actions = GetInChildren<ActionsBehaviour>();
        if (actions == null) Enabled = false;
    }

    protected override void OnPhysicsStep()
    {
        var running = actions!.RunningAction;
        if (running == null) return;
        if (running == lastRunningAction)
        {
            actionsHistory[0].frames++;
            return;
        }
        lastRunningAction = running;
        actionsHistory.Insert(0, new ActionLog { action = running, frames = 1 });
        if (actionsHistory.Count > MAX_ACTIONS_LOG) actionsHistory.RemoveAt(MAX_ACTIONS_LOG);
    }

    public sealed class ActionLog
    {
        public required ActionBehaviour action;
        public int frames;
    }
}
