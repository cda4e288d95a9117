using System.Numerics;
using Quellmarch.Engine;

namespace Quellmarch.Controls;

/// <summary>One touch, as it goes from one touched thing to the next: they can tell each other that it is no tap any more.</summary>
public sealed class KelvTouch
{
    /// <summary>From the lower left of the screen.</summary>
    public Vector2 position;

    /// <summary>Since the last report.</summary>
    public Vector2 deltaPosition;

    public float deltaTime;
    public int fingerId;
    public TouchPhase phase;
    public int tapCount;

    /// <summary>It has become something else, a scrolling for example: whoever waits for a tap leaves it alone.</summary>
    public bool canceled;

    /// <summary>The player didn't end it: it orders, selects and casts nothing.</summary>
    public bool IsBrokenOff => phase == TouchPhase.Canceled;

    public void Set(Touch touch)
    {
        (position, deltaPosition, deltaTime) = (touch.Position, touch.Delta, Time.UnscaledDelta);
        (fingerId, phase, tapCount, canceled) = (touch.Id, touch.Phase, touch.Taps, false);
    }
}
