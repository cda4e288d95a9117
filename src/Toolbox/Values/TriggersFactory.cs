using Quellmarch.Scripting;

namespace Quellmarch.Toolbox;

/// <summary>Creates events for stage scripts while the stage is running.</summary>
public static class TriggersFactory
{
    /// <summary>The event fires once, when the player selects one of the objects.</summary>
    public static SceneObject CreateUnitsSelectionTrigger(string name, SceneObject? parent = null, params ReadOnlySpan<SceneObject> units)
    {
        var made = new SceneObject(name);
        if (parent != null) made.SetParent(parent);
        var triggerEvent = made.Add<TriggerEvent>();
        var trigger = made.Add<GameObjectSelectionTrigger>();
        trigger.units.AddRange(units);
        triggerEvent.AddTrigger(trigger);
        return made;
    }
}
