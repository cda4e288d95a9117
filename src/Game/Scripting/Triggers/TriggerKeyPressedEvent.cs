using Quellmarch.Engine;

namespace Quellmarch.Scripting;

/// <summary>Raises when a key goes down, or when it comes up again.</summary>
public class TriggerKeyPressedEvent : Trigger
{
    [Authored] private Key _keyCode;
    [Authored] private KeyEventType _eventType;

    protected override void OnFrame()
    {
        if (_eventType == KeyEventType.Pressed ? Input.Pressed(_keyCode) : Input.Released(_keyCode)) RaiseTriggerEvent();
    }

    public enum KeyEventType
    {
        Pressed,
        Released,
    }
}
