using Quellmarch.Engine;

namespace Quellmarch.Scripting;

/// <summary>What became of an event that was raised.</summary>
public enum TriggerResult
{
    Fired,
    CoolingDown,
    SwitchedOff,
    ConditionFalse,
}

public static class TriggerLogicDebug
{
    /// <summary>The event that is being told or whose actions are starting. Stage scripts ask it who caused it.</summary>
    public static TriggerEvent? CurrentTrigger { get; set; }

    /// <summary>Every raise, with its cause and what became of it. Many come again and again, so whoever shows them sums them up.</summary>
    public static Event<TriggerEvent, Trigger?, TriggerResult> Raised { get; } = new();

    internal static void LogTrigger(TriggerEvent triggerEvent, Trigger? cause, TriggerResult result)
    {
        if (Raised.Count > 0) Raised.Raise(triggerEvent, cause, result);
    }
}
