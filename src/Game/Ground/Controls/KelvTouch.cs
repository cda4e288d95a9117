namespace Quellmarch.Controls;

/// <summary>One touch, passed from one touchable object to the next. One of them can tell the others that it is no longer a tap.</summary>
public sealed class KelvTouch
{
    /// <summary>Measured from the lower left of the screen.</summary>
    public Vector2 position;

    /// <summary>The movement since the last report.</summary>
    public Vector2 deltaPosition;

    public float deltaTime;
    public int fingerId;
    public TouchPhase phase;
    public int tapCount;

    /// <summary>The touch has turned into something else, such as scrolling. Objects that wait for a tap ignore it.</summary>
    public bool canceled;

    /// <summary>Whether the touch ended without the player's doing. Then it must not order, select or cast anything.</summary>
    public bool IsBrokenOff => phase == TouchPhase.Canceled;

    public void Set(Touch touch)
    {
        (position, deltaPosition, deltaTime) = (touch.Position, touch.Delta, Time.UnscaledDelta);
        (fingerId, phase, tapCount, canceled) = (touch.Id, touch.Phase, touch.Taps, false);
    }
}
