namespace Quellmarch.Scripting;

/// <summary>Raises another event.</summary>
public sealed class TriggerInvokeTriggerAction : TriggerAction
{
    public TriggerEvent trigger;

    public override string ActionName => $"TriggerInvoke({Labels.Of(trigger, "not configured")})";

    public override bool Perform()
    {
        if (trigger != null) trigger.RaiseTriggerEvent();
        return true;
    }
}
