namespace Quellmarch.Scripting;

public sealed class TriggerProcessorScript : Component, TriggerProcessor
{
    private readonly List<TriggerProcessorHandler> generalTriggerHandlers = [];
    private readonly List<TriggerEvent> events = [];

    [Living]
    public static TriggerProcessor? GetTriggerProcessor() => GameObjectExtensions.Find<TriggerProcessor>(UniqueGameObjects.TRIGGER_PROCESSOR_ID);

    public void Handle(TriggerEvent triggerEvent)
    {
        var outer = TriggerLogicDebug.CurrentTrigger; // a handler can raise a further event
        TriggerLogicDebug.CurrentTrigger = triggerEvent;
        try
        {
            for (var i = 0; i < generalTriggerHandlers.Count; i++) Tell(generalTriggerHandlers[i], triggerEvent);
        }
        finally { TriggerLogicDebug.CurrentTrigger = outer; }
    }

    public void RegisterHandler(TriggerProcessorHandler handler) => generalTriggerHandlers.Add(handler);

    public void UnregisterHandler(TriggerProcessorHandler handler) => generalTriggerHandlers.Remove(handler);

    public void RegisterEvent(TriggerEvent triggerEvent) => events.Add(triggerEvent);

    public void UnregsiterEvent(TriggerEvent triggerEvent) => events.Remove(triggerEvent);

    public List<TriggerEvent> GetEvents() => events;

    public TriggerEvent? GetEvent(string name) => events.Find(e => e.IsTrigger(name));

    public void CollectHandlers(TriggerEvent triggerEvent, List<TriggerProcessorHandler> into)
    {
        foreach (var handler in generalTriggerHandlers)
            if (handler.CanHandle(triggerEvent)) into.Add(handler);
    }

    // If one handler fails, the others must still be told, and the event must still count.
    private void Tell(TriggerProcessorHandler handler, TriggerEvent triggerEvent)
    {
        try { handler.Handle(triggerEvent); }
        catch (Exception e) { Log.Exception(e, this); }
    }
}
