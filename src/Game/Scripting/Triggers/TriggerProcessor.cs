using Quellmarch.Engine;

namespace Quellmarch.Scripting;

/// <summary>Knows the events of a stage and tells its listeners when one fires.</summary>
public interface TriggerProcessor : IEngineObject
{
    void Handle(TriggerEvent triggerEvent);
    void RegisterHandler(TriggerProcessorHandler handler);
    void UnregisterHandler(TriggerProcessorHandler handler);
    void RegisterEvent(TriggerEvent triggerEvent);
    void UnregsiterEvent(TriggerEvent triggerEvent);

    /// <summary>The live list.</summary>
    List<TriggerEvent> GetEvents();

    /// <summary>The first of that name.</summary>
    TriggerEvent? GetEvent(string name);

    /// <summary>Appends those who have an answer to the event.</summary>
    void CollectHandlers(TriggerEvent triggerEvent, List<TriggerProcessorHandler> into);
}

/// <summary>Hears of every event, in the order in which the listeners came.</summary>
public interface TriggerProcessorHandler
{
    void Handle(TriggerEvent triggerEvent);

    /// <summary>Whether it does something then.</summary>
    bool CanHandle(TriggerEvent triggerEvent);
}
