using Quellmarch.Engine;

namespace Quellmarch.Units;

/// <summary>Remembers which actions a unit ran lately, and for how many steps. For developers.</summary>
public class DebugActionsOrder : Component
{
    private const int MAX_ACTIONS_LOG = 20;

    private readonly List<ActionLog> _actionsHistory = [];
    private ActionsBehaviour? _actions;
    private ActionBehaviour? _lastRunningAction;

    /// <summary>The newest first.</summary>
    public IReadOnlyList<ActionLog> ActionsHistory => _actionsHistory;

    protected override void OnCreate()
    {
        _actions = GetInChildren<ActionsBehaviour>();
        if (_actions == null) Enabled = false;
    }

    protected override void OnPhysicsStep()
    {
        var running = _actions!.RunningAction;
        if (running == null) return;
        if (running == _lastRunningAction)
        {
            _actionsHistory[0].frames++;
            return;
        }
        _lastRunningAction = running;
        _actionsHistory.Insert(0, new ActionLog { action = running, frames = 1 });
        if (_actionsHistory.Count > MAX_ACTIONS_LOG) _actionsHistory.RemoveAt(MAX_ACTIONS_LOG);
    }

    public class ActionLog
    {
        public required ActionBehaviour action;
        public int frames;
    }
}
