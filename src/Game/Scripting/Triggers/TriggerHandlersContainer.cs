using System.Reflection;

namespace Quellmarch.Scripting;

/// <summary>Marks a method of a director as the one that answers an event, each time or only so many times.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class TriggerEventHandlerAttribute(string eventName, int count = 0) : Attribute
{
    public string EventName { get; } = eventName;

    /// <summary>0 for each time.</summary>
    public int Count { get; } = count;
}

/// <summary>Who answers which event. An event has one answer: a later one takes the place of an earlier.</summary>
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

    /// <summary>With a count, it answers so many times and is then forgotten.</summary>
    public void AddTriggerHandler(string eventName, Action<TriggerEvent> handler, int count = 0) => handlers[eventName] = (handler, count);

    public void RemoveTrigger(string eventName) => handlers.Remove(eventName);

    /// <summary>All marked methods of an object.</summary>
    public void RegisterMethodTriggerHandlers(object owner)
    {
        foreach (var method in owner.GetType().GetMethods(BindingFlags.Instance | BindingFlags.Public))
            foreach (var mark in method.GetCustomAttributes<TriggerEventHandlerAttribute>(inherit: false))
            {
                if (method.GetParameters() is not [{ ParameterType: var type }] || type != typeof(TriggerEvent))
                    throw new InvalidOperationException($"Handler method {method.Name} should have parameter TriggerEvent");
                AddTriggerHandler(mark.EventName, method.CreateDelegate<Action<TriggerEvent>>(owner), mark.Count);
            }
    }
}
