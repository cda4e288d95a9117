using System.Reflection;

namespace Quellmarch.Scripting;

/// <summary>Marks a method of a director as the handler of an event, either every time or only a limited number of times.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class TriggerEventHandlerAttribute(string eventName, int count = 0) : Attribute
{
    public string EventName { get; } = eventName;

    /// <summary>How often the method handles the event; 0 for every time.</summary>
    public int Count { get; } = count;
}

/// <summary>Knows the handler of each event. An event has only one: adding a second one replaces the first.</summary>
public sealed class TriggerHandlersContainer : TriggerProcessorHandler
{
    private readonly Dictionary<string, (Action<TriggerEvent> Handler, int Left)> handlers = [];

    public void Handle(TriggerEvent triggerEvent)
    {
        var name = triggerEvent.GetEventName();
        if (!handlers.TryGetValue(name, out var answer)) return;
        if (answer.Left == 1) handlers.Remove(name);
        else if (answer.Left > 1) handlers[name] = answer with { Left = answer.Left - 1 };
        answer.Handler(triggerEvent);
    }

    public bool CanHandle(TriggerEvent triggerEvent) => handlers.ContainsKey(triggerEvent.GetEventName());

    /// <summary>With a count, the handler is removed after that many calls.</summary>
    public void AddTriggerHandler(string eventName, Action<TriggerEvent> handler, int count = 0) => handlers[eventName] = (handler, count);

    /// <summary>The event's present handler, for a new one that also calls it; null if there is none.</summary>
    public Action<TriggerEvent>? GetTrigger(string eventName) => handlers.TryGetValue(eventName, out var answer) ? answer.Handler : null;

    public void RemoveTrigger(string eventName) => handlers.Remove(eventName);

    /// <summary>Registers all marked methods of an object.</summary>
    public void RegisterMethodTriggerHandlers(object owner)
    {
        foreach (var method in owner.GetType().GetMethods(BindingFlags.Instance | BindingFlags.Public))
            foreach (var mark in method.GetCustomAttributes<TriggerEventHandlerAttribute>(inherit: false))
            {
                if (method.GetParameters() is not [{ ParameterType: var type }])
                    throw new InvalidOperationException($"Handler method {method.Name} should have parameter TriggerEvent");
                if (type != typeof(TriggerEvent))
                    throw new InvalidOperationException($"Handler method {method.Name} should have parameter TriggerEvent, parameter is {type.Name}");
                AddTriggerHandler(mark.EventName, method.CreateDelegate<Action<TriggerEvent>>(owner), mark.Count);
            }
    }
}
