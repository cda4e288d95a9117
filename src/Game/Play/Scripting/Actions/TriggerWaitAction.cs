namespace Quellmarch.Scripting;

/// <summary>Makes its list wait for some seconds.</summary>
public sealed class TriggerWaitAction : TriggerAction
{
    /// <summary>Seconds.</summary>
    public float time;

    private float currentTime;

    public override string ActionName => $"Wait({time})";

    // If the list was stopped during a wait, the next run waits for the full time again.
    public override void Collect(List<TriggerAction> into)
    {
        currentTime = time;
        base.Collect(into);
    }

    public override bool Perform()
    {
        currentTime -= Time.Delta;
        return currentTime <= 0;
    }

    public override void Validate(TriggerValidationContext context) => context.Validated("Time", time > 0);
}
