using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Scripting;

/// <summary>Something that can happen in a stage. Scripts know it by the name of its object.</summary>
public class TriggerEvent : Component
{
    /// <summary>How often it may still fire; then its object is switched off.</summary>
    public int times = 1;
    public bool loop;

    /// <summary>What is raised sooner after a firing is dropped.</summary>
    public Accumulator eventCooldown = new() { total = 1 };

    private readonly List<Trigger> triggers = [];
    private TriggerProcessor? triggerProcessor;
    private Trigger? currentTrigger;
    private int triggeredTimes;
    private bool isUsedUp;

    /// <summary>After the stage's script has heard of it.</summary>
    public Event<TriggerEvent> EventTriggerTriggered { get; } = new();

    public string GetEventName() => Object.Name;

    public bool IsTrigger(string id) => GetEventName() == id;

    /// <summary>What caused the latest firing; null when a script or an action did.</summary>
    public Trigger? GetCurrentTrigger() => currentTrigger;

    public int GetTimesTriggered() => triggeredTimes;

    public bool WasTriggered() => triggeredTimes > 0;

    /// <summary>Whether at least one of its detectors watches.</summary>
    public bool IsEnabled() => Object.ActiveInScene && triggers.Exists(static trigger => trigger.Enabled);

    /// <summary>Also revives one that is used up, for one more firing.</summary>
    public void SetTriggerEnabled(bool enabled) => Object.SetActive(enabled);

    public void DisableTrigger() => SetTriggerEnabled(false);

    /// <summary>Nothing happens to one that is used up.</summary>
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
