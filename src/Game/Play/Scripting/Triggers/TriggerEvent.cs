namespace Quellmarch.Scripting;

/// <summary>Something that can happen in a stage. Scripts find it by the name of its object.</summary>
public class TriggerEvent : Component
{
    /// <summary>How many more times the event can fire. After the last time, its object is switched off.</summary>
    public int times = 1;
    public bool loop;

    /// <summary>After the event has fired, it can't be raised for this long.</summary>
    public Accumulator eventCooldown = new() { total = 1 };

    private readonly List<Trigger> triggers = [];
    private TriggerProcessor? triggerProcessor;
    private Trigger? currentTrigger;
    private int triggeredTimes;
    private bool isUsedUp;

    /// <summary>Raised after the stage's script has handled the event.</summary>
    public Event<TriggerEvent> EventTriggerTriggered { get; } = new();

    public string GetEventName() => Object.Name;

    public bool IsTrigger(string id) => GetEventName() == id;

    /// <summary>The trigger that caused the latest firing; null if it was a script or an action.</summary>
    public Trigger? GetCurrentTrigger() => currentTrigger;

    public int GetTimesTriggered() => triggeredTimes;

    public bool WasTriggered() => triggeredTimes > 0;

    /// <summary>True if at least one of the event's detectors is watching.</summary>
    public bool IsEnabled() => Object.ActiveInScene && triggers.Exists(static trigger => trigger.Enabled);

    /// <summary>If the event is used up, this lets it fire one more time.</summary>
    public void SetTriggerEnabled(bool enabled) => Object.SetActive(enabled);

    public void DisableTrigger() => SetTriggerEnabled(false);

    /// <summary>Does nothing if the event is used up.</summary>
    public void EnableTrigger()
    {
        if (loop || times > 0) SetTriggerEnabled(true);
    }

    public void AddTrigger(Trigger trigger)
    {
        triggers.Add(trigger);
        trigger.triggerEvent = this;
    }

    public void RaiseTriggerEvent(Trigger? cause = null)
    {
        if (!eventCooldown.IsFull() || !Enabled)
        {
            TriggerLogicDebug.LogTrigger(this, cause, Enabled ? TriggerResult.CoolingDown : TriggerResult.SwitchedOff);
            return;
        }
        currentTrigger = cause;
        TriggerTriggered();
        times--;
        eventCooldown.Reset();
        if (times >= 1 || loop) return;
        isUsedUp = true;
        Object.SetActive(false);
    }

    protected override void OnCreate()
    {
        eventCooldown.Fill();
        var found = new List<Trigger>();
        Object.GetAllInChildren(found, includeInactive: true);
        found.ForEach(AddTrigger);
        triggerProcessor = TriggerProcessorScript.GetTriggerProcessor();
        if (Exists(triggerProcessor)) triggerProcessor.RegisterEvent(this);
    }

    protected override void OnEnable() => isUsedUp = false;

    protected override void OnDestroy()
    {
        if (Exists(triggerProcessor)) triggerProcessor.UnregsiterEvent(this);
    }

    protected override void OnPhysicsStep()
    {
        eventCooldown.Increase(Time.Delta);
        for (var i = 0; i < triggers.Count && !isUsedUp; i++)
            if (triggers[i].Enabled && triggers[i].Object.ActiveSelf) triggers[i].TriggerUpdate();
    }

    protected virtual void TriggerTriggered()
    {
        TriggerLogicDebug.LogTrigger(this, currentTrigger, TriggerResult.Fired);
        if (Exists(triggerProcessor)) triggerProcessor.Handle(this);
        EventTriggerTriggered.Raise(this);
        triggeredTimes++;
    }
}
