using Quellmarch.Engine;

namespace Quellmarch.Scripting;

/// <summary>Raises when a key goes down, or when it comes up again.</summary>
public class TriggerKeyPressedEvent : Trigger
{
    [Authored] private Key keyCode;
    [Authored] private KeyEventType eventType;

    public override string TriggerName => $"OnKey{eventType}({keyCode})";

    protected override void OnFrame()
    {
        if (eventType == KeyEventType.Pressed ? Input.Pressed(keyCode) : Input.Released(keyCode)) RaiseTriggerEvent();
    }

    public enum KeyEventType
    {
        Pressed,
        Released,
    }
}
