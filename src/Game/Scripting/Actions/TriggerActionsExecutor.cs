using Quellmarch.Engine;

namespace Quellmarch.Scripting;

/// <summary>Runs the actions of an event one after the other. What is asked for meanwhile runs afterwards.</summary>
public sealed class TriggerActionsExecutor : Component
{
    private readonly ActionsContainer actionsContainer = new();
    private readonly List<TriggerAction> executionActions = [];
    private int run; // counts, so that a stopped one sees that it isn't the current one any more

    /// <summary>How often the list still has to run, with the time that runs now.</summary>
    public int PendingExecutionTimes { get; private set; }

    public bool IsRunning => PendingExecutionTimes > 0;

    /// <summary>What the running list is waiting for.</summary>
    public TriggerAction? CurrentAction { get; private set; }

    public void Perform()
    {
        if (!IsActiveAndEnabled) return; // no list starts, so none may count
        PendingExecutionTimes++;
        if (PendingExecutionTimes == 1) Work.Start(this, ExecuteActions(++run));
    }

    /// <summary>Also from one of its own actions, which is then the last.</summary>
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

    // One that fails must not hold the others for good.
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
