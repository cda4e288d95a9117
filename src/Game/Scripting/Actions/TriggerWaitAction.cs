using Quellmarch.Engine;

namespace Quellmarch.Scripting;

public class TriggerWaitAction : TriggerAction
{
    /// <summary>Seconds.</summary>
    public float time;

    private float currentTime;

    public override string ActionName => $"Wait({time})";

    // A list that was stopped midway begins its next wait anew.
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
