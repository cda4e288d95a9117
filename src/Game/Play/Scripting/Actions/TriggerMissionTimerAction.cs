using Quellmarch.Hud;

namespace Quellmarch.Scripting;

/// <summary>Starts or stops the countdown of the stage, or gives it more time.</summary>
public sealed class TriggerMissionTimerAction : TriggerAction
{
    public ActionType actionType;

    /// <summary>The clock that the countdown shows.</summary>
    public TimeTrigger? time;

    /// <summary>Seconds to add.</summary>
    public int intValue;

    public enum ActionType
    {
        Start = 0,
        Stop = 1,
        AddSeconds = 2,
    }

    public override string ActionName => actionType switch
    {
        ActionType.Stop => "Timer.Stop()",
        ActionType.AddSeconds => $"Timer.AddSeconds({intValue})",
        _ => $"Timer.Start({(time == null ? "not configured" : time.cooldown.total)})",
    };

    public override bool Perform()
    {
        var timer = UniqueGameObjects.GetTimerView();
        if (timer == null) return true;
        if (actionType == ActionType.Stop) timer.StopTimer();
        else if (actionType == ActionType.AddSeconds) timer.AddSeconds(intValue);
        else if (time != null) timer.StartTimer(time.cooldown);
        return true;
    }

    public override void Validate(TriggerValidationContext context) => context.Validated("Time", actionType != ActionType.Start || time != null);
}
