namespace Quellmarch.Scripting;

/// <summary>Raises its event again and again at a fixed interval. Its clock stops while it is switched off.</summary>
public class TimeTrigger : Trigger
{
    public Accumulator cooldown = new();

    public override string TriggerName => $"TimeTrigger({cooldown.total})";

    public virtual void Configure(float seconds)
    {
        cooldown.total = seconds;
        cooldown.Deplete();
    }

    public override void TriggerUpdate()
    {
        cooldown.Increase(Time.Delta);
        if (!cooldown.IsFull()) return;
        RaiseTriggerEvent();
        cooldown.Reset();
    }
}
