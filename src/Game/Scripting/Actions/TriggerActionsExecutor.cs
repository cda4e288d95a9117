using Quellmarch.Engine;

namespace Quellmarch.Scripting;

/// <summary>Runs the actions of an event one after the other. What is asked for meanwhile runs afterwards.</summary>
public sealed class TriggerActionsExecutor : Component
{
    private readonly ActionsContainer actionsContainer = new();
    private readonly List<TriggerAction> executionActions = [];
    private int pendingExecutionTimes;
    private int routine;

    public bool IsRunning => pendingExecutionTimes > 0;

    /// <summary>What the running list is waiting for.</summary>
    public TriggerAction? CurrentAction { get; private set; }

    public void Perform()
    {
        if (!IsActiveAndEnabled) return; // no list starts, so none may count
        pendingExecutionTimes++;
        if (pendingExecutionTimes == 1) routine = Work.Start(this, ExecuteActions());
    }

    public void StopExecution()
    {
        Work.Cancel(routine);
        pendingExecutionTimes = 0;
        CurrentAction = null;
    }

    protected override void OnCreate() => actionsContainer.CacheActions(Object.Child("Actions"));

    protected override void OnDisable() => StopExecution();

    private IEnumerator<Wait> ExecuteActions()
    {
        while (pendingExecutionTimes > 0)
        {
            executionActions.Clear();
            actionsContainer.CollectActions(executionActions);
            foreach (var action in executionActions)
            {
                CurrentAction = action;
                while (!IsFinished(action)) yield return Wait.Frame;
            }
            CurrentAction = null;
            if (pendingExecutionTimes > 0) pendingExecutionTimes--; // an action may have stopped its own list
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
