namespace Quellmarch.Scripting;

/// <summary>Holds when a different condition has held for some time, every time it was asked. Pauses don't count.</summary>
[TakesEntries(typeof(TriggerCondition), One = true)]
public sealed class TriggerDelayedCondition : TriggerCondition
{
    /// <summary>Seconds.</summary>
    [Authored] private float delay;

    private TriggerCondition? condition;
    private double lastTimeFalse;

    public override string ConditionName => condition == null ? "Delayed(not configured)" : $"Delayed({delay}, {condition.ConditionName})";

    public TriggerCondition? Condition { get => condition; set => condition = value; }
    public float Delay { get => delay; set => delay = value; }

    public override bool Evaluate()
    {
        var holds = condition != null && condition.Evaluate();
        if (!holds) lastTimeFalse = Time.Now;
        return holds && delay <= Time.Now - lastTimeFalse;
    }

    public override void Validate(TriggerValidationContext context) =>
        context.Validated("Condition", condition != null || Transform.ChildCount > 0 && Transform.Child(0).Object.Get<TriggerCondition>() != null);

    protected override void OnCreate()
    {
        base.OnCreate();
        if (condition == null) condition = conditions.FirstOrDefault();
        lastTimeFalse = Time.Now;
    }
}
