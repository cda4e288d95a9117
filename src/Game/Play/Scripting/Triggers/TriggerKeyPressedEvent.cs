namespace Quellmarch.Scripting;

/// <summary>Raises its event when a key is pressed, or when it is released.</summary>
public sealed class TriggerKeyPressedEvent : Trigger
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
