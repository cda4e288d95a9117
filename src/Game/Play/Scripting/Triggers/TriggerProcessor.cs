namespace Quellmarch.Scripting;

/// <summary>Knows the events of a stage and tells its listeners when one fires.</summary>
public interface TriggerProcessor : IEngineObject
{
    void Handle(TriggerEvent triggerEvent);
    void RegisterHandler(TriggerProcessorHandler handler);
    void UnregisterHandler(TriggerProcessorHandler handler);
    void RegisterEvent(TriggerEvent triggerEvent);
    void UnregsiterEvent(TriggerEvent triggerEvent);

    /// <summary>The live list, not a copy.</summary>
    List<TriggerEvent> GetEvents();

    /// <summary>The first event with that name.</summary>
    TriggerEvent? GetEvent(string name);

    /// <summary>Appends the listeners that have an answer to the event.</summary>
    void CollectHandlers(TriggerEvent triggerEvent, List<TriggerProcessorHandler> into);
}

/// <summary>Is told of every event. Listeners are called in the order in which they registered.</summary>
public interface TriggerProcessorHandler
{
    void Handle(TriggerEvent triggerEvent);

    /// <summary>Whether it has an answer to the event. It is told of all others too.</summary>
    bool CanHandle(TriggerEvent triggerEvent) => true;
}
