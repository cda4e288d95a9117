using Quellmarch.Structures;

namespace Quellmarch.Scripting;

/// <summary>Raises its event when a switch is turned on, or when it is turned off.</summary>
public sealed class SwitchableTrigger : Trigger
{
    public SwitchableScript? switchable;
    public SwitchableEventType eventType;

    public override string TriggerName => switchable == null
        ? "SwitchableTrigger(not configured)"
        : $"SwitchableTrigger({switchable.Object.Name}, {(eventType == SwitchableEventType.TurnedOn ? "On" : "Off")})";

    public override SceneObject? GetActivatorObject() => switchable == null ? null : switchable.Object;

    public override void Validate(TriggerValidationContext context) => context.Validated("Switchable", switchable != null);

    protected override void OnCreate()
    {
        if (switchable != null) (eventType == SwitchableEventType.TurnedOn ? switchable.EventOnTurnedOn : switchable.EventOnTurnedOff).Add(Hear);
    }

    protected override void OnDestroy()
    {
        if (switchable != null) (eventType == SwitchableEventType.TurnedOn ? switchable.EventOnTurnedOn : switchable.EventOnTurnedOff).Remove(Hear);
    }

    private void Hear(SwitchableScript turned)
    {
        if (Enabled) RaiseTriggerEvent();
    }

    public enum SwitchableEventType
    {
        TurnedOn,
        TurnedOff,
    }
}
