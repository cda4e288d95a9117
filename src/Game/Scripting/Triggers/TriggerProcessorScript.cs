using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Scripting;

public sealed class TriggerProcessorScript : Component, TriggerProcessor
{
    private readonly List<TriggerProcessorHandler> generalTriggerHandlers = [];
    private readonly List<TriggerEvent> events = [];

    public static TriggerProcessor? GetTriggerProcessor() => GameObjectExtensions.Find<TriggerProcessor>(UniqueGameObjects.TRIGGER_PROCESSOR_ID);

    public void Handle(TriggerEvent triggerEvent)
    {
        var outer = TriggerLogicDebug.CurrentTrigger; // a handler may raise another event
        TriggerLogicDebug.CurrentTrigger = triggerEvent;
        try
        {
            for (var i = 0; i < generalTriggerHandlers.Count; i++) generalTriggerHandlers[i].Handle(triggerEvent);
        }
        finally { TriggerLogicDebug.CurrentTrigger = outer; }
    }

    public void RegisterHandler(TriggerProcessorHandler handler) => generalTriggerHandlers.Add(handler);

    public void UnregisterHandler(TriggerProcessorHandler handler) => generalTriggerHandlers.Remove(handler);

    public void RegisterEvent(TriggerEvent triggerEvent) => events.Add(triggerEvent);

    public TriggerEvent? GetEvent(string name) => events.Find(e => e.GetEventName() == name);
}
