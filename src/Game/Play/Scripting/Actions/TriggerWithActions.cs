namespace Quellmarch.Scripting;

/// <summary>
/// An event that runs a list of actions whenever it is raised and its condition holds. It never wears out. If the condition can't be read,
/// it never fires.
/// </summary>
public sealed class TriggerWithActions : TriggerEvent
{
    private TriggerActionsExecutor? actionContainer;
    private TriggerCondition? conditions;

    /// <summary>The condition for firing; null if there is none.</summary>
    public TriggerCondition? Conditions => conditions;

    protected override void OnCreate()
    {
        (times, loop, eventCooldown.total) = (1, true, 0);
        base.OnCreate();
        actionContainer = Get<TriggerActionsExecutor>();
        var parent = Object.Child("Conditions");
        conditions = parent == null ? null : parent.GetInChildren<TriggerCondition>();
    }

    protected override void TriggerTriggered()
    {
        if (conditions != null && !(conditions.IsReadable && conditions.Evaluate()))
        {
            TriggerLogicDebug.LogTrigger(this, GetCurrentTrigger(), TriggerResult.ConditionFalse);
            return;
        }
        base.TriggerTriggered();
        if (actionContainer == null) return;
        var outer = TriggerLogicDebug.CurrentTrigger;
        TriggerLogicDebug.CurrentTrigger = this;
        try { actionContainer.Perform(); }
        finally { TriggerLogicDebug.CurrentTrigger = outer; }
    }
}
