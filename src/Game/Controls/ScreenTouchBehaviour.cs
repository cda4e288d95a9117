using System.Numerics;
using Quellmarch.Engine;

namespace Quellmarch.Controls;

/// <summary>Tells of the next tap, wherever it is, as long as somebody wants to know: an armed power for example.</summary>
public sealed class ScreenTouchBehaviour : TouchBehaviour
{
    /// <summary>With the tapped point of the world.</summary>
    public Event<Vector2, KelvTouch> screenTouchEventHandler { get; } = new();

    public override bool BeginTouch(KelvTouch touch) => touch.fingerId == PlatformInputConfiguration.SELECTION_FINGER_ID && screenTouchEventHandler.Count > 0;

    public override void EndTouch(KelvTouch touch)
    {
        if (!touch.canceled && TouchCamera.Find(null, "") is { Exists: true } camera)
            screenTouchEventHandler.Raise(camera.ScreenToWorld(touch.position), touch);
    }
}
