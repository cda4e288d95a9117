using Quellmarch.Engine;

namespace Quellmarch.Scripting;

/// <summary>Knows the events of a stage and tells its listeners when one fires.</summary>
public interface TriggerProcessor : IEngineObject
{
    void Handle(TriggerEvent triggerEvent);
    void RegisterHandler(TriggerProcessorHandler handler);
    void UnregisterHandler(TriggerProcessorHandler handler);
    void RegisterEvent(TriggerEvent triggerEvent);

    /// <summary>The first of that name.</summary>
    TriggerEvent? GetEvent(string name);
}

/// <summary>Hears of every event, in the order in which the listeners came.</summary>
public interface TriggerProcessorHandler
{
    void Handle(TriggerEvent triggerEvent);
}
