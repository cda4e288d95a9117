using Quellmarch.Battlefield;

namespace Quellmarch.Scripting;

// Events that a script creates, and its reactions to them.
public partial class TriggerLogic
{
    private int damageTriggers; // distinguishes events of the same object

    /// <summary>An event has only one handler. With a count, the handler is removed after that many calls.</summary>
    public void AddTriggerHandler(string eventName, Action<TriggerEvent> handler, int count = 0) => handlers.AddTriggerHandler(eventName, handler, count);

    public void AddTriggerHandler(TriggerEvent triggerEvent, Action<TriggerEvent> handler, int count = 0) =>
        AddTriggerHandler(triggerEvent.GetEventName(), handler, count);

    /// <summary>Calls the handler when the object with that name is hit or destroyed.</summary>
    public void AddDamageTriggerHandler(
        string entityId, Action<TriggerEvent> handler, DamageTrigger.DamageTriggerType type = DamageTrigger.DamageTriggerType.Damaged, int times = 1)
    {
        var damage = CreateDamageTrigger(entityId, type);
        if (damage == null) return;
        damage.times = times;
        AddTriggerHandler(damage, handler);
    }

    /// <summary>Fires after the given number of seconds, as many times as given.</summary>
    public static TriggerEvent CreateTimeTrigger(string id, float time, int times = 1, bool loop = false)
    {
        var trigger = AddTrigger<TimeTrigger>(id, times, loop);
        trigger.Configure(time);
        return trigger.triggerEvent!;
    }

    /// <summary>Checks at the given interval whether a unit has moved.</summary>
    public static TriggerEvent CreateGameObjectMovedTrigger(string id, int times, bool loop, float time, SceneObject unit)
    {
        var trigger = AddTrigger<GameObjectMovedTrigger>(id, times, loop);
        trigger.SetUnit(unit);
        trigger.Configure(time);
        return trigger.triggerEvent!;
    }

    /// <summary>Null if there is no object of that name that can be hit.</summary>
    public TriggerEvent? CreateDamageTrigger(string gameObjectId, DamageTrigger.DamageTriggerType type)
    {
        var found = SceneObject.Find(gameObjectId);
        if (found != null && found.Get<HealthBehaviour>() is { } health) return CreateDamageTrigger(health, type);
        Log.Error($"Failed to create damage trigger, couldnt find object: {gameObjectId}");
        return null;
    }

    protected TriggerEvent CreateDamageTrigger(HealthBehaviour health, DamageTrigger.DamageTriggerType type)
    {
        var trigger = AddTrigger<DamageTrigger>($"DamageTrigger{health.Object.Name}-{++damageTriggers}", times: 1, loop: false);
        trigger.Configure(health, type);
        return trigger.triggerEvent!;
    }

    private static T AddTrigger<T>(string id, int times, bool loop) where T : Trigger, new()
    {
        var triggerEvent = GenericLogic.CreateTriggerEvent(id);
        (triggerEvent.times, triggerEvent.loop) = (times, loop);
        var trigger = triggerEvent.Object.Add<T>();
        triggerEvent.AddTrigger(trigger);
        return trigger;
    }
}
