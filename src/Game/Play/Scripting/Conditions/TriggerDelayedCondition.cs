namespace Quellmarch.Scripting;

/// <summary>Holds when a different condition has held for some time, every time it was asked. It counts real time, even during a pause.</summary>
[TakesEntries(typeof(TriggerCondition), One = true)]
public class TriggerDelayedCondition : TriggerCondition
{
    /// <summary>Seconds.</summary>
    [Authored] private float delay;

    private TriggerCondition? condition;
    private float lastTimeFalse;

    public override string ConditionName => condition == null ? "Delayed(not configured)" : $"Delayed({delay}, {condition.ConditionName})";

    public TriggerCondition? Condition { get => condition; set => condition = value; }
    public float Delay { get => delay; set => delay = value; }
    public DeltaTimeProvider TimeProvider { get; set; } = new EngineDeltaTimeProvider();

    public override bool Evaluate()
    {
        var holds = condition != null && condition.Evaluate();
        var now = TimeProvider.GetRealTimeSinceStartup();
        if (!holds) lastTimeFalse = now;
        return holds && delay <= now - lastTimeFalse;
    }

    public override void Validate(TriggerValidationContext context) =>
        context.Validated("Condition", condition != null || Transform.ChildCount > 0 && Transform.Child(0).Object.Get<TriggerCondition>() != null);

    protected override void OnCreate()
    {
        base.OnCreate();
        if (condition == null) condition = conditions.FirstOrDefault();
        lastTimeFalse = TimeProvider.GetRealTimeSinceStartup();
    }
}
