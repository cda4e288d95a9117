namespace Quellmarch.Scripting;

/// <summary>Runs the actions of an event one after the other. A request that comes in the meantime is run afterward.</summary>
public sealed class TriggerActionsExecutor : Component
{
    private readonly ActionsContainer actionsContainer = new();
    private readonly List<TriggerAction> executionActions = [];
    private int run; // numbers the runs, so that a stopped one notices that it is no longer current

    /// <summary>The number of runs still to do, including the current one.</summary>
    public int PendingExecutionTimes { get; private set; }

    public bool IsRunning => PendingExecutionTimes > 0;

    /// <summary>The action that the running list is waiting for.</summary>
    public TriggerAction? CurrentAction { get; private set; }

    public void Perform()
    {
        if (!IsActiveAndEnabled) return; // the list can't start, so the request must not be counted
        PendingExecutionTimes++;
        if (PendingExecutionTimes == 1) Work.Start(this, ExecuteActions(++run));
    }

    /// <summary>An action of the list can call this too. The list then stops after that action.</summary>
    public void StopExecution()
    {
        run++;
        PendingExecutionTimes = 0;
        CurrentAction = null;
    }

    protected override void OnCreate() => actionsContainer.CacheActions(Object.Child("Actions"));

    protected override void OnDisable() => StopExecution();

    private IEnumerator<Wait> ExecuteActions(int thisRun)
    {
        while (true)
        {
            executionActions.Clear();
            actionsContainer.CollectActions(executionActions);
            foreach (var action in executionActions)
            {
                CurrentAction = action;
                TriggerLogicDebug.Begun.Raise(action);
                while (!IsFinished(action))
                {
                    yield return Wait.Frame;
                    if (run != thisRun) yield break;
                }
                if (run != thisRun) yield break;
            }
            CurrentAction = null;
            if (--PendingExecutionTimes == 0) yield break;
        }
    }

    // An action that fails must not block the ones after it forever.
    private static bool IsFinished(TriggerAction action)
    {
        try { return action.Perform(); }
        catch (Exception e)
        {
            Log.Exception(e, action);
            return true;
        }
    }
}
