namespace Quellmarch.Controls;

/// <summary>Reports the next tap anywhere on the screen while somebody needs it, such as a power that is ready to be cast.</summary>
public sealed class ScreenTouchBehaviour : TouchBehaviour
{
    /// <summary>Passes the tapped point of the world.</summary>
    public Event<Vector2, KelvTouch> screenTouchEventHandler { get; } = new();

    public override bool BeginTouch(KelvTouch touch) => touch.fingerId == PlatformInputConfiguration.SELECTION_FINGER_ID && screenTouchEventHandler.Count > 0;

    public override void EndTouch(KelvTouch touch)
    {
        if (!touch.canceled && TouchCamera.Find(null, "") is { Exists: true } camera)
            screenTouchEventHandler.Raise(camera.ScreenToWorld(touch.position), touch);
    }
}
