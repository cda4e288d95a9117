namespace Quellmarch.Scripting;

public static class TriggerLogicDebug
{
    /// <summary>The event that is being told or whose actions are starting. Stage scripts ask it who caused it.</summary>
    public static TriggerEvent? CurrentTrigger { get; set; }
}
