namespace Quellmarch.Scripting;

/// <summary>The result of raising an event.</summary>
public enum TriggerResult
{
    Fired,
    CoolingDown,
    SwitchedOff,
    ConditionFalse,
}

public static class TriggerLogicDebug
{
    /// <summary>The event that is being handled, or whose actions are starting. Stage scripts use it to find out what caused the event.</summary>
    public static TriggerEvent? CurrentTrigger { get; set; }

    /// <summary>
    /// Reports each time an event is raised, with the cause and the result. Many events are raised again and again, so a list of them
    /// should be grouped.
    /// </summary>
    public static Event<TriggerEvent, Trigger?, TriggerResult> Raised { get; } = new();

    /// <summary>Reports each action that an event begins.</summary>
    public static Event<TriggerAction> Begun { get; } = new();

    internal static void LogTrigger(TriggerEvent triggerEvent, Trigger? cause, TriggerResult result)
    {
        if (Raised.Count > 0) Raised.Raise(triggerEvent, cause, result);
    }
}
